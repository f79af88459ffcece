import { callNumber, openContactLink, openLink, textNumber } from './contact';

const opened = () =>
  (globalThis.dozaraTwins?.calls ?? [])
    .filter(({ capability }) => capability === 'outside')
    .map(({ detail }) => detail);

beforeEach(() => {
  globalThis.dozaraTwins = undefined;
});

test.each([
  ['(212) 555-0142', 'tel:2125550142'],
  ['+44 20 7946 0958', 'tel:+442079460958'],
  ['+44 (0)20 7946 0958', 'tel:+442079460958'],
  ['(0)20 7946 0958', 'tel:02079460958'],
  ['*31#5550142', 'tel:*31%235550142'],
  ['Desk: 555‑0142 (night)', 'tel:5550142'],
  ['555-0142 or 555-0143', 'tel:5550142'],
  ['555-0142 ext. 12', 'tel:5550142'],
  ['555-0142?body=x&y', 'tel:5550142'],
  ['1-800-555-CARE (2273)', 'tel:18005552273'],
  ['Desk (212) 555‑CARE', 'tel:2125552273'],
  ['1 (800) MY-NURSE', 'tel:18006968773'],
  ['+1 212 555 0142 PAGER', 'tel:+12125550142'],
  ['1-212-555-0142 x123', 'tel:12125550142'],
  ['555-0142 ICU', 'tel:5550142'],
  ['1413 SURGERY', 'tel:1413'],
  ['413-SURGERY', 'tel:413'],
  ['3 West: 4131', 'tel:4131'],
  ['x7', 'tel:7'],
  ['+44 (0)20 7946 0958', 'tel:+442079460958'],
])('%s is dialled as %s', async (number, address) => {
  await callNumber(number);
  await textNumber(number);
  expect(opened()).toEqual([address, address.replace('tel', 'sms')]);
});

test.each([
  ['voalte://x-callback-url/profile?username=ann', true, true],
  ['HTTPS://example.org', true, true],
  ['sip:4131@example.org', false, true],
  ['msteams://l/call/0/0?users=ann', false, true],
  ['javascript:alert(1)', false, false],
  [' java\nscript:alert(1)', false, false],
  [' DATA:text/html,hi', false, false],
  ['file:///etc/hosts', false, false],
  ['intent://scan#Intent;end', false, false],
  ['itms-services://?action=download-manifest', false, false],
  ['/etc/hosts', false, false],
])('the link %j opens from a text: %s, for a number: %s', async (link, fromText, forNumber) => {
  await openLink(link);
  expect(opened()).toEqual(fromText ? [link] : []);
  globalThis.dozaraTwins = undefined;
  expect(await openContactLink(link)).toBe(forNumber);
  expect(opened()).toEqual(forNumber ? [link] : []);
});
