import type { Leeway, Leeways } from '../voice/leeway.ts';

const period: Leeway = {
  days: 'startDate endDate',
  times: 'releaseDateTime lockDateTime',
  ifAny: 'isOpen',
};

/** An assignment of a day that one can have. */
const place: Leeway = {
  times: 'startDateTime endDateTime',
  ifAny: 'startDateTime endDateTime scheduleEntryKey isPending',
};

const outcome: Leeway = { ifAny: 'error' };

export const selfSchedulingLeeways: Leeways = {
  'GET selfscheduling/scheduleperiods': { inside: { items: period } },
  'GET selfscheduling/scheduleperiod': period,
  'GET selfscheduling/availability': { inside: { items: { isByDay: true } } },
  'GET selfscheduling/scheduleassignments': {
    inside: { assignments: { days: 'date', ifAny: 'startTime endTime', isUnordered: true } },
  },
  'GET selfscheduling/plannedassignments': {
    inside: { items: place, assignmentOptions: place },
  },
  'GET selfscheduling/quickselectoptions': { inside: { items: { ifAny: 'startTime endTime' } } },
  'GET selfscheduling/staffTargets': {
    inside: { items: { days: 'startDate endDate', isUnordered: true, newcomer: { type: 99 } } },
  },
  'POST selfscheduling/claim': outcome,
  'POST selfscheduling/cancel': outcome,
};
