import { uniqBy } from 'es-toolkit/array';
import type { RelatedEncounter } from '../types';
import type { ListedCases } from './listedCase';

export interface EncounterDetailsParams {
  /** The case to show, or else the room that somebody has for the day. */
  encounterKey?: string;
  roomAssignmentKey?: string;
  dailyConfigurationKey?: string;
  date?: string;
  isOrganizationQuickLink?: boolean;
  /** By which the schedule was opened. */
  quickLinkKey?: string;
  /** Whose case it is, where that may be another company than the selected one. */
  companyKey?: string;
  /** Through whose day "Previous" and "Next" lead. They are chosen before the screen opens. */
  encounterStaffMemberKey?: string;
  /** What "Previous" and "Next" lead through. */
  relatedEncountersFetchParams?: readonly RelatedEncounter[];
  /** By the operating day, if that led here. */
  listedCases?: ListedCases;
  navigationTitle?: string;
  navigationIcon?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}EncounterDetails`]: EncounterDetailsParams;
  }
}

export const keyOfStep = (step: RelatedEncounter): string =>
  step.EncounterKey ?? step.RoomAssignmentKey;

/** As the list knows it, if it does. */
export function firstStep(params: EncounterDetailsParams): RelatedEncounter {
  const { encounterKey, roomAssignmentKey = '', relatedEncountersFetchParams = [] } = params;
  const step: RelatedEncounter = encounterKey
    ? { EncounterKey: encounterKey }
    : { RoomAssignmentKey: roomAssignmentKey };
  return relatedEncountersFetchParams.find((one) => keyOfStep(one) === keyOfStep(step)) ?? step;
}

/** Somebody with two roles in a case may have it twice: "Next" leads past both. */
export function getNextAndPreviousEncounter(
  related: readonly RelatedEncounter[],
  step: RelatedEncounter,
): { previous?: RelatedEncounter; next?: RelatedEncounter } {
  const steps = uniqBy(related, keyOfStep);
  const position = steps.findIndex((one) => keyOfStep(one) === keyOfStep(step));
  return { previous: steps[position - 1], next: steps[position + 1] };
}

/** What a case is asked for with. A step has its own facts, or takes those that the screen was opened with. */
export function encounterOfStep(
  step: Extract<RelatedEncounter, { EncounterKey: string }>,
  params: EncounterDetailsParams,
  selectedCompanyKey: string,
) {
  const owner = ownerOfStep(step, params, selectedCompanyKey);
  const first = ownerOfStep(firstStep(params), params, selectedCompanyKey);
  // The link to one company's case says nothing of another company's.
  const shared = owner.companyKey === first.companyKey ? params : undefined;
  return {
    encounterKey: step.EncounterKey,
    dailyConfigurationKey: step.DailyConfigurationKey || shared?.dailyConfigurationKey,
    date: params.date,
    quickLinkKey: step.QuickLinkKey || shared?.quickLinkKey,
    isOrganizationQuickLink: step.IsOrganizationQuickLink || shared?.isOrganizationQuickLink,
    ...owner,
  };
}

export function ownerOfStep(
  { CompanyKey }: RelatedEncounter,
  params: EncounterDetailsParams,
  selectedCompanyKey: string,
) {
  const companyKey = CompanyKey || params.companyKey || selectedCompanyKey;
  return {
    companyKey,
    isCompanyOfEntry: Boolean(params.companyKey) || companyKey !== selectedCompanyKey,
  };
}
