import { doubtPosition } from 'app/platform/location/location';
import { findWhereabouts, followWhileShown } from './whereabouts';

const find = () => findWhereabouts({ isAsking: true, mustBeExact: true });
const MINUTE = 60_000;
const home = { latitude: 40.8, longitude: -74, accuracy: 10 };
const door = { latitude: 40.7, longitude: -74, accuracy: 10 };

test('a phone whose location is switched off for all apps may not tell where it is', async () => {
  const location = { permission: 'granted', position: door, isSwitchedOff: true };
  globalThis.dozaraTwins = { answers: { location } };
  expect(await find()).toEqual({ isAllowed: false, failure: 2 });
});

test('a phone that was in a pocket for long is asked where it is: it may have told last of home', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(60 * MINUTE);
  const location = { permission: 'granted', position: home };
  globalThis.dozaraTwins = { answers: { location } };
  const leave = followWhileShown();
  await find();

  // Without a word from the phone.
  location.position = door;
  now.mockReturnValue(64 * MINUTE);
  expect(await find()).toMatchObject({ position: home });
  now.mockReturnValue(90 * MINUTE);
  expect(await find()).toMatchObject({ position: door });
  leave();
  expect(globalThis.dozaraTwins?.calls?.at(-1)).toMatchObject({ operation: 'stopWatch' });
});

test('a phone that may only say about where it is says so, unless the place is checked', async () => {
  const position = { ...home, accuracy: 5000 };
  globalThis.dozaraTwins = { answers: { location: { permission: 'approximate', position } } };
  const noted = await findWhereabouts({ isAsking: true, mustBeExact: false });
  expect(noted).toEqual({ isAllowed: true, position });
  expect(await find()).toEqual({ isAllowed: false, isVague: true, failure: 1 });
});

test.each([
  ['was found by the mobile network alone', { ...home, accuracy: 400 }, () => {}],
  ['was refused there', home, doubtPosition],
])('whoever %s is looked for again at the next press', async (_why, first, meanwhile) => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(200 * MINUTE);
  const location = { permission: 'granted', position: first };
  globalThis.dozaraTwins = { answers: { location } };
  const leave = followWhileShown();
  expect(await find()).toMatchObject({ position: first });
  meanwhile();

  // No 250 metres further: the phone says nothing by itself.
  location.position = door;
  now.mockReturnValue(202 * MINUTE);
  expect(await find()).toMatchObject({ position: door });
  now.mockReturnValue(203 * MINUTE);
  location.position = home;
  expect(await find()).toMatchObject({ position: door });
  leave();
});
