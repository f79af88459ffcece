import { type Leeway, type Leeways, unread } from '../voice/leeway.ts';

const openPunch: Leeway = {
  instants: 'StartDateTime',
  ifAny: `ScheduleEntry HasError Errors IsTimePunchAttestationEnabled TimePunchAttestationMessageKey
    TimePunchAttestationMessage`,
};

const summary: Leeway = {
  times: 'startDate endDate',
  ifAny:
    'locationAbbreviation assignmentAbbreviation assignmentTextColor assignmentBackgroundColor endDate',
};

export const timeClockLeeways: Leeways = {
  'GET timeclock/now': { instants: 'DateTimeUtc' },
  'GET timeclock/punches/current': openPunch,
  'POST timeclock/punches/clockin': openPunch,
  'GET timeclock/tasks': { ifAny: 'Data' },
  'GET timeclock/tasks/*/entries': {
    ifAny: 'Data',
    inside: { Data: { days: 'Date', times: 'StartDateTimeLocal EndDateTimeLocal' } },
  },
  'POST timeclock/punches/transfer': { ifAny: 'HasError' },
  'POST timeclock/punches/clockout': unread,
  'POST timeclock/punches/attestToTimePunch': unread,
  'POST timeclock/punches/timeclocksavenote': unread,
  'GET TimeClockLocation/FetchCurrentTimePunch': {
    times: 'startDateTime',
    ifAny: 'location scheduleEntry',
  },
  'GET TimeClockLocation/GetMostRecentAndAssociatedTimePunches': {
    ifAny: 'mostRecentPunch associatedTimePunchResults',
    inside: { mostRecentPunch: summary, associatedTimePunchResults: summary },
  },

  'GET managetimepunch/punches': {
    inside: {
      items: {
        times: `createdDateTimeLocal effectiveStartDateTimeLocal effectiveEndDateTimeLocal
          actualStartDateTimeLocal actualEndDateTimeLocal`,
        ifAny: `timePunchEventKey timePunchEventRequestKey scheduleKey effectiveEndDateTimeLocal
          actualEndDateTimeLocal taskKey timeClockReasonCodeKey timePunchAttestationMessageKey`,
      },
    },
  },
  'GET managetimepunches/timePunch': {
    times: 'EffectiveStartDateTimeLocal EffectiveEndDateTimeLocal',
    ifAny: `TimePunchEventKey TimePunchEventRequestKey TimeClockTask EffectiveStartDateTimeLocal
      EffectiveEndDateTimeLocal ReasonCode TimeClockReasonCodeKey Note ClockInNote ClockOutNote Location
      MealBreakOverride TimePunchAttestationMessageKey`,
  },
  'POST managetimepunches/attestAllScheduleEntryTimePunches': unread,
  'POST managetimepunches/modifyTimePunch': { ifAny: 'Errors DstValidationErrors' },
};
