import { configureStore } from 'app/root/store';
import { navigationSelectors } from 'app/session/place';
import { navigateToEncounterDetails } from './navigateToEncounterDetails';
import type { ScheduleListItem } from './state';

const entry = (fields: object) => fields as ScheduleListItem;
const at = (hour: string) => ({ Date: '2026-03-08', StartDateTimeLocal: `2026-03-08T${hour}:00` });
const by = (StaffMemberKey: string) => ({ StaffMember: { StaffMemberKey } });

const DAY = [
  entry({ ...at('13:00'), ...by('ann'), EncounterKey: 'late', Surgeon: 'not passed on' }),
  entry({ Date: '2026-03-08', ...by('ann'), RoomAssignmentKey: 'room' }),
  entry({ ...at('07:30'), ...by('bea'), EncounterKey: 'early' }),
  entry({ ...at('09:00'), ...by('ann'), EncounterKey: 'other day', Date: '2026-03-09' }),
  entry({ ...at('10:00'), ...by('ann'), ScheduleKey: 'shift' }),
  entry({ ...at('11:00'), ...by('ann'), EncounterKey: 'noon' }),
];

test.each([
  ['of one staff member', 'ann', ['noon', 'late', 'room']],
  ['of everybody', undefined, ['early', 'noon', 'late', 'room']],
])('a case opens with the others of its day, %s', async (_who, staffMemberKey, expected) => {
  const { store } = configureStore();
  const params = { date: '2026-03-08', encounterStaffMemberKey: staffMemberKey };
  await store.dispatch(navigateToEncounterDetails('Home', { params }, DAY));

  const { name, params: opened } = navigationSelectors.getCurrentNavRoute(store.getState()) ?? {};
  const { relatedEncountersFetchParams: related, ...rest } = opened as {
    relatedEncountersFetchParams: { EncounterKey?: string; RoomAssignmentKey?: string }[];
  };
  expect(name).toBe('HomeEncounterDetails');
  expect(rest).toEqual(params);
  expect(related.map((one) => one.EncounterKey ?? one.RoomAssignmentKey)).toEqual(expected);
  expect(JSON.stringify(related)).not.toContain('not passed on');
});
