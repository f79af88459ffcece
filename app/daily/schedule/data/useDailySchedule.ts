import { skipToken } from '@reduxjs/toolkit/query';
import { useDayOnShow } from 'app/foundation/dates';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useMemo, useState } from 'react';
import { useCapacityGetCapacityQuery, useDailyConfigurationsQuery } from '../../api';
import { getSelectedDailyConfigurationKey, selectDailyConfiguration } from '../../state';
import type { DailyConfiguration } from '../../types';
import { type DailySchedule, projectDailySchedule } from './dailySchedule';

type DailyContent =
  | { status: 'loading' }
  | { status: 'failed'; error: unknown }
  /** The company plans no such days. */
  | { status: 'none' }
  | {
      status: 'filled';
      schedule: DailySchedule;
      /** It couldn't be asked for again, and may be old. */
      error?: unknown;
      isRefreshing: boolean;
    };

export type DailyDay = ReturnType<typeof useDailySchedule>;

/** The day on show, its configuration and what the service answers to both. */
export function useDailySchedule(searchText = '') {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const [date, chooseDate] = useDayOnShow();

  const known = useDailyConfigurationsQuery({ companyKey }, ASKED_ON_OPENING);
  const configurations = known.currentData ?? [];
  const selectedKey = useAppSelector(getSelectedDailyConfigurationKey);
  const configuration = configurationToShow(configurations, selectedKey);

  const day = useCapacityGetCapacityQuery(
    configuration
      ? {
          companyKey,
          dailyConfigurationKey: configuration.DailyConfigurationKey,
          date: date.formatAsYearMonthDay(),
        }
      : skipToken,
    ASKED_ON_OPENING,
  );
  const [discardedAt, discard] = useState<number>();
  const isDiscarded = day.isFetching && day.fulfilledTimeStamp === discardedAt;
  const answer = isDiscarded ? undefined : day.currentData;
  const schedule = useMemo(
    () => answer && projectDailySchedule(answer, searchText),
    [answer, searchText],
  );

  function contentOf(): DailyContent {
    if (schedule) {
      return { status: 'filled', schedule, error: day.error, isRefreshing: day.isFetching };
    }
    if (day.isFetching || known.isFetching) return { status: 'loading' };
    const error = day.error ?? known.error;
    if (error) return { status: 'failed', error };
    return { status: configuration ? 'loading' : 'none' };
  }

  return {
    date,
    configurations,
    configuration,
    content: contentOf(),
    /** Nothing is known yet, not even of which configurations the company has. */
    isOpening: known.isLoading,
    askedAt: day.startedTimeStamp ?? known.startedTimeStamp,
    answeredAt: day.fulfilledTimeStamp,
    isError: known.isError || day.isError,
    chooseDate,
    chooseConfiguration: (key: string) => dispatch(selectDailyConfiguration(key)),
    /** Also after a failure. The day is gone until the new answer is there. */
    refresh() {
      discard(day.fulfilledTimeStamp);
      known.refetch();
      if (!day.isUninitialized) day.refetch();
    },
    /** What is on show stays meanwhile. */
    refreshQuietly() {
      discard(undefined);
      if (known.isError) known.refetch();
      if (!day.isUninitialized) day.refetch();
    },
  };
}

/** The one chosen last, as long as the company has it. */
const configurationToShow = (
  configurations: readonly DailyConfiguration[],
  selectedKey: string | undefined,
): DailyConfiguration | undefined =>
  configurations.find(({ DailyConfigurationKey: key }) => key === selectedKey) ?? configurations[0];
