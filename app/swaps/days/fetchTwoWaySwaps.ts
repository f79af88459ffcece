import { isDateText } from 'app/foundation/dates';
import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import type { OfDates } from 'app/schedule/state';
import { type Company, getSelectedCompanyOrThrow, type OfCompany } from 'app/session/companies';
import { describeError } from 'app/session/server';
import type { TwoWaySwapAction, TwoWaySwapAnswer } from '../state/twoWaySwaps';

/** One side of a trade: where the other side's assignments are asked for, day by day. */
export interface TwoWaySource {
  /** Of the assignment: the store keeps the days under it. */
  key: string;
  /** On which the list begins, and how many follow it at first. */
  firstDay: string;
  daysAhead: number;
  /** The same for a list that begins anew on today. */
  daysFromToday?: number;
  ask: (
    question: OfCompany & OfDates,
    company: Company,
  ) => AppThunk<Promise<Omit<TwoWaySwapAnswer, 'answeredAt'>>>;
}

/**
 * Asks what there is to trade from the first to the last day ("YYYY-MM-DD"). The store tells how it went.
 */
export function fetchTwoWaySwaps(
  { key: scheduleEntryKey, ask }: TwoWaySource,
  startDate: string,
  endDate: string,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const company = getSelectedCompanyOrThrow(getState());
    const tell = (action: TwoWaySwapAction) => dispatch(action);
    const meta = { requestId: generateRequestId(), scheduleEntryKey, startDate, endDate };

    tell({ type: 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_PENDING', meta });
    try {
      const question = { companyKey: company.CompanyKey, startDate, endDate };
      const { rows: all, missing, ...subjects } = await dispatch(ask(question, company));
      // Without its day, a row has no place in the list.
      const rows = all.filter((row) => isDateText(row.Date));
      const gaps = missing + all.length - rows.length;
      const payload = { ...subjects, rows, missing: gaps, answeredAt: Date.now() };
      tell({ type: 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_FULFILLED', payload, meta });
    } catch (error) {
      tell({
        type: 'FETCH_TWO_WAY_SWAP_ASSIGNMENTS_REJECTED',
        payload: describeError(error),
        meta,
      });
    }
  };
}

/** The list is left, or begins anew: answers that are still to come don't count. */
export const resetTwoWaySwaps = (scheduleEntryKey: string): TwoWaySwapAction => ({
  type: 'RESET_TWO_WAY_SWAP_ASSIGNMENTS',
  meta: { scheduleEntryKey },
});
