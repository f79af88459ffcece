/*
 * Runs readPageMessage over one table: two messages that it accepts, then wrong or missing fields,
 * an unknown type, a JSON null and plain text, all read as undefined.
 */
import { readPageMessage } from './readPageMessage';

test.each([
  [
    '{"type":"copy","text":"https://calendar.test/1"}',
    { type: 'copy', text: 'https://calendar.test/1' },
  ],
  ['{"type":"canGoBack","canGoBack":false}', { type: 'canGoBack', canGoBack: false }],
  ['{"type":"copy","text":{"html":"<b>"}}', undefined],
  ['{"type":"canGoBack"}', undefined],
  ['{"type":"close"}', undefined],
  ['null', undefined],
  ['copy', undefined],
])('a page that posts %s says %j', (posted, message) => {
  expect(readPageMessage(posted)).toEqual(message);
});
