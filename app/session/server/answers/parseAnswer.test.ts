import { parseAnswer } from './parseAnswer';

test.each([
  ['[null, {"key": 1}, null]', [{ key: 1 }]],
  [
    '{"days": [{"shifts": [null,{"room": null}]}], "next": null}',
    { days: [{ shifts: [{ room: null }] }], next: null },
  ],
  ['{"text": "[null]", "none": []}', { text: '[null]', none: [] }],
  ['null', null],
])('%s', (text, answer) => {
  expect(parseAnswer(text)).toEqual(answer);
});
