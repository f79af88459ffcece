import { skipToken } from '@reduxjs/toolkit/query';
import { isSameMinute, useKeptFresh, useNewsForList } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { Log } from 'app/foundation/log';
import { useAppSelector } from 'app/foundation/state';
import {
  type LoadFailure,
  projectDetailItem,
  useScheduleEntryDetailsForQuickLinkQuery,
  useScheduleEntryDetailsQuery,
} from 'app/schedule';
import {
  type LocationDto,
  type ScheduleEntryDetail,
  type ScheduleEntryDetailDto,
  useLocationGetLocationsQuery,
} from 'app/schedule/state';
import { type Company, getSelectedCompanyOrThrow } from 'app/session/companies';
import { getIsSwapEnabled, useNavItemsInfoOrThrow } from 'app/session/navItems';
import { getHttpStatus } from 'app/session/server';
import { useSwapOptionsQuery } from 'app/swaps';
import type { SwapOptions } from 'app/swaps/state';
import { useMemo, useState } from 'react';

export interface EntryDetailsParams {
  /** The stack that the screen was opened from. */
  fromRoute: 'Home' | 'Schedule';
  /** Said to every page that a schedule opens. An entry has a title of its own. */
  navigationTitle?: string;
  navigationIcon?: string;
  scheduleEntryKey: string;
  date: string;
  /** The entry's own day, where a list shows it on another. */
  originalDate?: string;
  staffMemberKey: string;
  taskKey: string;
  linkKey?: string;
  isOrganizationQuickLink?: boolean;
  /** The one that the quick link leads into. */
  companyKey?: string;
  timeZoneId?: string;
  parentTaskKey?: string;
  parentStaffMemberKey?: string;
  /** Its beginning and end, as the list that led here had them. */
  listedTimes?: readonly (string | undefined)[];
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}ScheduleEntryDetails`]: EntryDetailsParams;
  }
}

export type EntryDetailContent =
  | { status: 'loading' }
  | { status: 'failed'; failure: LoadFailure }
  | {
      status: 'filled';
      entry: ScheduleEntryDetail;
      locations: LocationDto[];
      swapOptions: SwapOptions;
      /** The entry couldn't be asked for again: it may have changed. */
      failure?: LoadFailure;
      /** The locations or the swap options didn't come: rows or buttons may be missing. */
      retryMissing?: () => void;
    };

/** An entry, its locations and its swap options, which arrive in any order. */
export function useEntryDetail(params: EntryDetailsParams): EntryDetailContent {
  const { entry, error, isError, isFetching, refetch } = useEntry(params);
  const locations = useLocations(params);
  const swapOptions = useSwapOptions(params);

  const failure = { error, retry: refetch };
  if (!entry) return isFetching ? { status: 'loading' } : { status: 'failed', failure };
  const needed = needsSwapOptions(entry) ? [locations, swapOptions] : [locations];
  const missing = needed.filter(({ hasFailed }) => hasFailed);
  return {
    status: 'filled',
    entry,
    locations: locations.items,
    swapOptions: swapOptions.options,
    failure: isError ? failure : undefined,
    retryMissing: missing.length
      ? () => {
          for (const { retry } of missing) retry();
        }
      : undefined,
  };
}

/** Nothing is missing from a colleague's shift without them. */
const needsSwapOptions = (entry: ScheduleEntryDetail) =>
  entry.CurrentUserIsAllowedToSwap ||
  entry.CurrentUserCanSendToSwapMarket ||
  entry.CurrentUserCanSplitShift;

const GONE = { status: 404 };

function useEntry(params: EntryDetailsParams) {
  const { linkKey, companyKey: overrideCompanyKey } = params;
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { CompanyKey: companyKey } = company;
  const [query] = useState({
    companyKey,
    scheduleEntryKey: params.scheduleEntryKey,
    date: params.originalDate ?? params.date,
    staffMemberKey: params.staffMemberKey,
    taskKey: params.taskKey,
    isViewFromQuickLink: Boolean(linkKey),
    linkKey,
    isOrganizationQuickLink: params.isOrganizationQuickLink,
    parentTaskKey: params.parentTaskKey,
    parentStaffMemberKey: params.parentStaffMemberKey,
    timeZoneId: params.timeZoneId,
  });
  const own = useScheduleEntryDetailsQuery(linkKey ? skipToken : query);
  const linked = useScheduleEntryDetailsForQuickLinkQuery(
    linkKey ? { ...query, overrideCompanyKey } : skipToken,
  );
  const answered = linkKey ? linked : own;
  // Whoever plans the schedule may change it while this lies open.
  useKeptFresh(answered);
  const { data, error = GONE, isError, isFetching, refetch } = answered;
  const isGone = isError && getHttpStatus(error) === GONE.status;
  const entry = useMemo(
    () => (isGone ? undefined : readEntry(data?.item, company)),
    [data, isGone, company],
  );
  useNewsForList(isGone || (entry !== undefined && isListedOtherwise(entry, params)));
  return { entry, error, isError, isFetching, refetch };
}

/** Whoever has read that a shift begins earlier doesn't go by the old hour on the way back. */
function isListedOtherwise(entry: ScheduleEntryDetail, { listedTimes }: EntryDetailsParams) {
  const times = [entry.StartDateTimeLocal, entry.EndDateTimeLocal];
  return listedTimes?.some((listed, index) => !isSameMinute(listed, times[index])) ?? false;
}

function readEntry(
  item: ScheduleEntryDetailDto | undefined,
  company: Company,
): ScheduleEntryDetail | undefined {
  if (!item) return undefined;
  try {
    return projectDetailItem(item, company);
  } catch {
    Log.warn('A schedule entry lacks its task or its staff member', { logTag: 'Schedule' });
    return undefined;
  }
}

const NO_LOCATIONS: LocationDto[] = [];

function useLocations({ taskKey, staffMemberKey: staffKey }: EntryDetailsParams) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { IsDisplayLocationsOnMobileScheduleEntriesEnabled: isShown } = useNavItemsInfoOrThrow();
  const { data, isError, refetch } = useLocationGetLocationsQuery({
    companyKey,
    taskKey,
    staffKey,
  });
  return {
    items: (isShown && data?.items) || NO_LOCATIONS,
    hasFailed: isError && isShown,
    retry: refetch,
  };
}

const NO_OPTIONS: SwapOptions = {};

function useSwapOptions({
  taskKey,
  staffMemberKey,
  scheduleEntryKey,
  ...params
}: EntryDetailsParams) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const date = params.originalDate ?? params.date;
  const args = { companyKey, taskKey, staffMemberKey, date, scheduleEntryKey };
  const { currentData, isError, refetch } = useSwapOptionsQuery(
    useAppSelector(getIsSwapEnabled) ? args : skipToken,
    ASKED_ON_OPENING,
  );
  return { options: currentData ?? NO_OPTIONS, hasFailed: isError, retry: refetch };
}
