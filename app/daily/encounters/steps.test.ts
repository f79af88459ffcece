import type { RelatedEncounter } from '../types';
import { encounterOfStep, getNextAndPreviousEncounter } from './steps';

const encounter = (EncounterKey: string): RelatedEncounter => ({ EncounterKey });
const room: RelatedEncounter = { RoomAssignmentKey: 'room' };
const [a, b] = [encounter('a'), encounter('b')];

test.each<[string, RelatedEncounter[], RelatedEncounter, object]>([
  ['the only one leads nowhere', [a], a, {}],
  ['a room comes after the cases', [a, b, room], b, { previous: a, next: room }],
  ['the last one leads back only', [a, b, room], room, { previous: b }],
  ['a case in which somebody has two roles is passed at once', [a, a, b], a, { next: b }],
  ['what is not in the list leads to its beginning', [a, b], encounter('c'), { next: a }],
])('%s', (_name, related, step, expected) => {
  expect(getNextAndPreviousEncounter(related, step)).toEqual(expected);
});

test('a step without facts of its own takes those of the screen', () => {
  const params = {
    dailyConfigurationKey: 'OR',
    date: '2026-06-10',
    quickLinkKey: 'link',
    isOrganizationQuickLink: true,
  };
  expect(encounterOfStep({ EncounterKey: 'a' }, params)).toEqual({ encounterKey: 'a', ...params });
  const own = { DailyConfigurationKey: 'Clinic', QuickLinkKey: '', IsOrganizationQuickLink: false };
  expect(encounterOfStep({ EncounterKey: 'b', ...own }, params)).toEqual({
    ...params,
    encounterKey: 'b',
    dailyConfigurationKey: 'Clinic',
  });
});
