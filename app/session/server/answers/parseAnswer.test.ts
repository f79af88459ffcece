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
  expect(parseAnswer(text, false)).toEqual(answer);
});

test('whoever has to tell of gaps finds them in the answer’s own lists', () => {
  const text = '{"shifts": [null, {"rooms": [null, {"beds": [null, 1]}]}]}';
  expect(parseAnswer(text, true)).toEqual({ shifts: [null, { rooms: [{ beds: [1] }] }] });
  expect(parseAnswer(text, 2)).toEqual({ shifts: [null, { rooms: [null, { beds: [1] }] }] });
});
