import type { RelatedEncounter } from '../types';
import { encounterOfStep, getNextAndPreviousEncounter, ownerOfStep } from './steps';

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

const PARAMS = {
  dailyConfigurationKey: 'OR',
  date: '2026-06-10',
  quickLinkKey: 'link',
  isOrganizationQuickLink: true,
};

test('a step without facts of its own takes those of the screen', () => {
  const selected = { companyKey: 'north', isCompanyOfEntry: false };
  expect(encounterOfStep({ EncounterKey: 'a' }, PARAMS, 'north')).toEqual({
    ...{ encounterKey: 'a', ...PARAMS, ...selected },
  });
  const own = { DailyConfigurationKey: 'Clinic', QuickLinkKey: '', IsOrganizationQuickLink: false };
  expect(encounterOfStep({ EncounterKey: 'b', ...own }, PARAMS, 'north')).toEqual({
    ...{ encounterKey: 'b', ...PARAMS, ...selected, dailyConfigurationKey: 'Clinic' },
  });
});

test('the link that led to another company’s case isn’t sent for one’s own', () => {
  const [linked, own] = [
    { EncounterKey: 'a', CompanyKey: 'south', QuickLinkKey: 'link' },
    { EncounterKey: 'b', CompanyKey: 'north' },
  ];
  const params = { ...PARAMS, encounterKey: 'a', relatedEncountersFetchParams: [linked, own] };
  expect(encounterOfStep(own, params, 'north')).toEqual({
    ...{ encounterKey: 'b', date: PARAMS.date, companyKey: 'north', isCompanyOfEntry: false },
  });
  expect(encounterOfStep(linked, params, 'north')).toMatchObject({ quickLinkKey: 'link' });
});

test.each([
  ['the selected company', 'north', undefined, 'north', false],
  ['the company of the schedule', undefined, 'south', 'south', true],
  ['its own company, when a link brought it', 'south', undefined, 'south', true],
  ['its own company, whatever the first case had', 'north', 'south', 'north', true],
])('a step is asked for in %s', (_name, CompanyKey, companyKey, asked, isCompanyOfEntry) => {
  expect(ownerOfStep({ EncounterKey: 'a', CompanyKey }, { companyKey }, 'north')).toEqual({
    companyKey: asked,
    isCompanyOfEntry,
  });
});
