import { callNumber, openLink, textNumber } from './contact';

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
  ['*31#5550142', 'tel:*31%235550142'],
  ['Desk: 555‑0142 (night)', 'tel:5550142'],
  ['555-0142 or 555-0143', 'tel:5550142'],
  ['555-0142 ext. 12', 'tel:5550142'],
  ['555-0142?body=x&y', 'tel:5550142'],
])('%s is dialled as %s', async (number, address) => {
  await callNumber(number);
  await textNumber(number);
  expect(opened()).toEqual([address, address.replace('tel', 'sms')]);
});

test.each([
  ['voalte://x-callback-url/profile?username=ann', true],
  ['HTTPS://example.org', true],
  ['unknown://call?to=5550142', false],
  ['javascript:alert(1)', false],
  [' java\nscript:alert(1)', false],
  ['DATA:text/html,hi', false],
  ['file:///etc/hosts', false],
  ['intent://scan#Intent;end', false],
])('the link %j of the service opens: %s', async (link, isOpened) => {
  await openLink(link);
  expect(opened()).toEqual(isOpened ? [link] : []);
});
