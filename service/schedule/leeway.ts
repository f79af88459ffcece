import type { Leeway, Leeways } from '../voice/leeway.ts';

/** One row of a schedule, whatever it stands for. */
const item: Leeway = {
  days: 'date',
  times: 'startTime endTime',
  ifAny: 'startTime endTime displayName linkKey parentTaskKey scheduleViews',
  spare: 'timeDisplayFormat availableShiftPriority',
  unknown: { timeDisplayFormat: 2 },
};

export const scheduleList: Leeway = {
  ifAny: 'headerContent organizationQuickLinkStaffDisplayFormat isHideNoCreditEnabled',
  unknown: { organizationQuickLinkStaffDisplayFormat: 99 },
  inside: { items: item },
};

const entry: Leeway = {
  days: 'date',
  times: 'startDateTimeLocal endDateTimeLocal',
  ifAny: `startDateTimeLocal endDateTimeLocal scheduleNote swapMarketItemKey swapMarketItemRequestKey tags
    staffMemberUserKey staffMemberUserName scheduleViews staffDisplayFormat`,
  spare: 'timeDisplayFormat availableShiftPriority',
  unknown: { timeDisplayFormat: 2 },
  inside: {
    task: { ifAny: 'contactInstructions extension' },
    staffMember: {
      ifAny: 'contactInstructions phoneNumbers',
      inside: {
        phoneNumbers: {
          ifAny: 'linkOverride isBaseNumber',
          newcomer: { type: 99, phoneNumber: '555-0198' },
        },
      },
    },
  },
};

const period: Leeway = { days: 'startDate endDate' };
const olderPeriod: Leeway = { days: 'StartDate EndDate', ifAny: 'EndDate' };

export const scheduleLeeways: Leeways = {
  'GET schedule': scheduleList,
  'GET schedule/viewSchedule': scheduleList,
  'GET schedule/link': scheduleList,
  'GET schedule/entry': { inside: { item: entry } },
  'GET schedule/list': {
    inside: { Schedules: { newcomer: { Key: 'HeatMap', Name: 'Heat Map', ViewType: 99 } } },
  },
  'GET schedule/periods': { inside: { items: period } },
  'GET schedule/staffTargets': olderPeriod,
  'GET schedule/staffTargetPeriod': {
    ...olderPeriod,
    inside: { StaffTarget: { ifAny: 'MobileTarget' } },
  },
};
