import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { LocalStorageSections, storeDataInLocalStorage } from 'app/foundation/localStorage';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { ScheduleService } from '..';

const { List, Month } = ScheduleModeType;

const signIn = (email: string) => encryptedStorage.setItem('@Dozara:EmailAddress', email);

beforeEach(async () => {
  localStorage.clear();
  await signIn('ada@example.org');
});

test.each([
  { layout: undefined, isHome: true, opensIn: List },
  { layout: 'Month', isHome: true, opensIn: List },
  { layout: 'Default', isHome: true, opensIn: Month },
  { layout: undefined, isHome: false, opensIn: Month },
])('with layout $layout, home: $isHome, a schedule opens in mode $opensIn', async (one) => {
  if (one.layout) {
    await storeDataInLocalStorage(LocalStorageSections.ScheduleLayoutPreference, one.layout);
  }
  await Promise.all([
    ScheduleService.storeDefaultHomeScheduleMode(List),
    ScheduleService.storeDefaultScheduleMode(Month),
  ]);
  expect(await ScheduleService.getDefaultScheduleMode(one.isHome)).toBe(one.opensIn);

  await signIn('bo@example.org');
  expect(await ScheduleService.getDefaultScheduleMode(one.isHome)).toBe(List);
});

test('a damaged store counts as empty and takes the next choice', async () => {
  await encryptedStorage.setItem('@Dozara:DefaultScheduleMode', '{"ada@exam');
  expect(await ScheduleService.getDefaultScheduleMode(false)).toBe(List);
  await ScheduleService.storeDefaultScheduleMode(Month);
  expect(await ScheduleService.getDefaultScheduleMode(false)).toBe(Month);
});

test('the two schedules opened last are kept, the newest first, also when opened at once', async () => {
  const open = (key: string) => ScheduleService.storeRecentlyViewedSchedule(key, 'north');
  const lists = await Promise.all(['a', 'b', 'a', 'a', 'c'].map(open));
  expect(lists).toEqual([['a'], ['b', 'a'], ['a', 'b'], ['a', 'b'], ['c', 'a']]);
  expect(await ScheduleService.getRecentlyViewedSchedules('north')).toEqual(['c', 'a']);
  expect(await ScheduleService.getRecentlyViewedSchedules('south')).toBeUndefined();
});

test('nobody’s address can be read off the phone, and preferences kept in clear text are taken over', async () => {
  const kept = { 'ada@example.org': Month, 'bo@example.org': Month };
  await storeDataInLocalStorage('@Dozara:DefaultScheduleMode', JSON.stringify(kept));
  await encryptedStorage.takeOver('@Dozara:DefaultScheduleMode');
  expect(await ScheduleService.getDefaultScheduleMode(false)).toBe(Month);

  await ScheduleService.storeDefaultScheduleMode(List);
  expect(JSON.stringify({ ...localStorage })).not.toContain('@example.org');
  await signIn('bo@example.org');
  expect(await ScheduleService.getDefaultScheduleMode(false)).toBe(Month);
});
