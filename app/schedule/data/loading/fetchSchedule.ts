import { AFRESH } from 'app/foundation/emptySplitApi';
import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import { type ScheduleViewType, ScheduleViewTypes } from '../../state/scheduleViews';
import type { MarketScheduleAnswer, ScheduleListAnswer } from '../answers';
import { scheduleApi } from '../api';
import type { QuickLinkParams } from '../scheduleData';
import type { DateRange } from './dateWindows';

/** All that decides what the service is asked for, except the days. */
export interface ScheduleSource {
  companyKey: string;
  viewType: ScheduleViewType;
  isScheduleView?: boolean;
  scheduleViewKey?: string;
  quickLinkParams?: QuickLinkParams;
}

export interface ScheduleCall {
  unwrap: () => Promise<ScheduleListAnswer | MarketScheduleAnswer | null>;
  /** Nobody waits for the answer any more. */
  abort: () => void;
}

const USER_SCHEDULES: ScheduleViewType[] = [
  ScheduleViewTypes.CurrentUser,
  ScheduleViewTypes.ByStaff,
  ScheduleViewTypes.ByTask,
];

/** Asks the one endpoint that serves the view. */
export function fetchScheduleFromCorrectApi(
  { companyKey, viewType, isScheduleView, scheduleViewKey, quickLinkParams }: ScheduleSource,
  { rangeStart, rangeEnd }: DateRange,
): AppThunk<ScheduleCall> {
  const {
    scheduleFetchSchedule,
    scheduleGetQuickLink,
    scheduleGetScheduleViewSchedule,
    scheduleGetSwapMarketSchedule,
    swapGetEntries,
  } = scheduleApi.endpoints;
  const dates = {
    startDate: rangeStart.toNonZonedString(),
    endDate: rangeEnd.toNonZonedString(),
    // The cache would answer with the outcome of an equal call, even of one that was aborted.
    callId: generateRequestId(),
  };

  return (dispatch) => {
    if (quickLinkParams) {
      const { linkKey, timeZoneId, isOrganizationQuickLink } = quickLinkParams;
      const link = { linkKey, timeZoneId, isOrganizationQuickLink };
      const args = { ...link, ...dates, scheduleListMode: String(viewType) };
      return dispatch(scheduleGetQuickLink.initiate(args, AFRESH));
    }
    if (viewType === ScheduleViewTypes.SwapSchedule) {
      return dispatch(swapGetEntries.initiate({ companyKey, ...dates }, AFRESH));
    }
    if (viewType === ScheduleViewTypes.SwapMarket) {
      return dispatch(scheduleGetSwapMarketSchedule.initiate({ companyKey, ...dates }, AFRESH));
    }
    if (!USER_SCHEDULES.includes(viewType)) {
      throw new Error(`No schedule to load for view type ${viewType}`);
    }
    if (isScheduleView) {
      const args = { companyKey, scheduleViewKey, ...dates, scheduleListMode: viewType };
      return dispatch(scheduleGetScheduleViewSchedule.initiate(args, AFRESH));
    }
    const args = {
      companyKey,
      ...dates,
      scheduleListMode: String(viewType),
      includeDefaultRoomAssignments: true,
    };
    return dispatch(scheduleFetchSchedule.initiate(args, AFRESH));
  };
}
