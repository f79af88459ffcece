import {
  DozaraDate,
  groupByDay,
  type LoadedDays,
  listDays,
  withAnsweredDays,
} from 'app/foundation/dates';
import type { RootState } from 'app/foundation/state';
import type { StaffMember, Task } from 'app/schedule/state';
import { omit } from 'es-toolkit/object';
import type { ScheduleEntryConflictDto } from './types';

/** Days that are asked for at once, as "YYYY-MM-DD", both included. */
interface TwoWaySwapWindow {
  requestId: number;
  /** The assignment that is to be given away. */
  scheduleEntryKey: string;
  startDate: string;
  endDate: string;
}

export interface TwoWaySwapAnswer {
  rows: readonly ScheduleEntryConflictDto[];
  /** So many more can't be shown. */
  missing: number;
  /** Whom and what the conflicts are about. */
  conflictStaffMembers: Readonly<Record<string, StaffMember>>;
  conflictTasks: Readonly<Record<string, Task>>;
  /** When it came, in milliseconds. */
  answeredAt: number;
}

/** What one assignment can be traded for. */
export interface TwoWaySwaps extends Omit<TwoWaySwapAnswer, 'rows' | 'missing' | 'answeredAt'> {
  /** In order. */
  days: LoadedDays<ScheduleEntryConflictDto>;
  loading: readonly TwoWaySwapWindow[];
  /** Those that failed and weren't loaded since, with the words for the latest. */
  failed: readonly TwoWaySwapWindow[];
  failure?: string;
  /** Of which something may be missing: nobody knows on which day. */
  incomplete: readonly TwoWaySwapWindow[];
  /** When the latest answer came, in milliseconds. */
  answeredAt?: number;
}

export type TwoWaySwapAction =
  | { type: 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_PENDING'; meta: TwoWaySwapWindow }
  | {
      type: 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_FULFILLED';
      payload: TwoWaySwapAnswer;
      meta: TwoWaySwapWindow;
    }
  | {
      type: 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_REJECTED';
      payload: string;
      meta: TwoWaySwapWindow;
    }
  | { type: 'RESET_TWO_WAY_SWAP_ASSIGNMENTS'; meta: { scheduleEntryKey: string } };

const NOTHING: TwoWaySwaps = {
  days: new Map(),
  conflictStaffMembers: {},
  conflictTasks: {},
  loading: [],
  failed: [],
  incomplete: [],
};

/** By the assignment that is to be given away: no list ever shows what another may be traded for. */
type TwoWaySwapsByEntry = Readonly<Record<string, TwoWaySwaps>>;

export function twoWaySwapsReducer(
  state: TwoWaySwapsByEntry = {},
  action: TwoWaySwapAction,
): TwoWaySwapsByEntry {
  const owner = action.meta?.scheduleEntryKey;
  const held = state[owner] ?? NOTHING;
  switch (action.type) {
    case 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_PENDING':
      return { ...state, [owner]: { ...held, loading: [...held.loading, action.meta] } };
    case 'RESET_TWO_WAY_SWAP_ASSIGNMENTS':
      return omit(state, [owner]);
    case 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_FULFILLED':
    case 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_REJECTED': {
      const { requestId } = action.meta;
      const loading = held.loading.filter((window) => window.requestId !== requestId);
      // Nobody has waited for it since the list was left or begun anew.
      if (loading.length === held.loading.length) return state;
      return { ...state, [owner]: { ...settle(held, action), loading } };
    }
    default:
      return state;
  }
}

type End = Exclude<TwoWaySwapAction, { type: `${string}_PENDING` | `RESET${string}` }>;

function settle(held: TwoWaySwaps, action: End): TwoWaySwaps {
  const { startDate, endDate } = action.meta;
  const isStillOpen = (window: TwoWaySwapWindow) =>
    window.startDate < startDate || window.endDate > endDate;
  const failed = held.failed.filter(isStillOpen);
  if (action.type === 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_REJECTED') {
    return { ...held, failed: [...failed, action.meta], failure: action.payload };
  }
  const { rows, missing, conflictStaffMembers, conflictTasks, answeredAt } = action.payload;
  const incomplete = held.incomplete.filter(isStillOpen);
  return {
    ...held,
    failed,
    incomplete: missing > 0 ? [...incomplete, action.meta] : incomplete,
    answeredAt,
    days: withWindow(held.days, action.meta, rows),
    conflictStaffMembers: { ...held.conflictStaffMembers, ...conflictStaffMembers },
    conflictTasks: { ...held.conflictTasks, ...conflictTasks },
  };
}

/** An answer takes the place of all that is held for its days. */
function withWindow(
  held: TwoWaySwaps['days'],
  { startDate, endDate }: TwoWaySwapWindow,
  rows: readonly ScheduleEntryConflictDto[],
): TwoWaySwaps['days'] {
  const asked = listDays(new DozaraDate(startDate), new DozaraDate(endDate));
  const rowsByDay = groupByDay(rows);
  const days = withAnsweredDays(held, [...asked, ...rowsByDay.keys()], rowsByDay);
  return new Map([...days].sort(([a], [b]) => (a < b ? -1 : 1)));
}

export const getTwoWaySwaps = (state: RootState, scheduleEntryKey: string): TwoWaySwaps =>
  state.swaps.twoWay[scheduleEntryKey] ?? NOTHING;
