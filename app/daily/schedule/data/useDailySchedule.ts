import { skipToken } from '@reduxjs/toolkit/query';
import type { Query } from 'app/answers';
import { useDayOnShow } from 'app/foundation/dates';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { countAll, findFirst, type WithGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useMemo, useState } from 'react';
import { useCapacityGetCapacityQuery, useDailyConfigurationsQuery } from '../../api';
import { getSelectedDailyConfigurationKey, selectDailyConfiguration } from '../../state';
import type { DailyConfiguration } from '../../types';
import { type DailySchedule, projectDailySchedule } from './dailySchedule';

export type DailyDay = ReturnType<typeof useDailySchedule>;

/** The day on show, its configuration and what the service answers to both. */
export function useDailySchedule(searchText = '') {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const [date, chooseDate] = useDayOnShow();

  const known = useDailyConfigurationsQuery({ companyKey }, ASKED_ON_OPENING);
  const configurations = known.currentData ?? NONE;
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

  /** Also after a failure. The day is gone until the new answer is there. */
  function refresh() {
    discard(day.fulfilledTimeStamp);
    known.refetch();
    if (!day.isUninitialized) day.refetch();
  }

  // Once the day is there, its configurations hold nothing up.
  const asked = schedule ? [day] : [day, known];
  const failed = asked.find(({ isError }) => isError);
  const content: Query<DailySchedule> = {
    currentData: schedule,
    error: failed?.error,
    isError: failed !== undefined,
    isFetching: asked.some(({ isFetching }) => isFetching),
    refetch: refresh,
  };

  return {
    date,
    configurations,
    configuration,
    content,
    /** The company plans no such days. */
    isNone: countAll(configurations) === 0 && !content.isFetching && !failed,
    /** Nobody but the person can say which: the one that they mean may be among those that can't be shown. */
    isToChoose: countAll(configurations) > 0 && !configuration,
    /** Nothing is known yet, not even of which configurations the company has. */
    isOpening: known.isLoading,
    askedAt: day.startedTimeStamp ?? known.startedTimeStamp,
    answeredAt: day.fulfilledTimeStamp,
    isError: known.isError || day.isError,
    chooseDate,
    chooseConfiguration: (key: string) => dispatch(selectDailyConfiguration(key)),
    refresh,
    /** What is on show stays meanwhile. */
    refreshQuietly() {
      discard(undefined);
      if (known.isError) known.refetch();
      if (!day.isUninitialized) day.refetch();
    },
  };
}

const NONE: WithGaps<DailyConfiguration> = { items: [], missing: 0 };

/** The one chosen last, as long as the company has it. */
const configurationToShow = (
  configurations: WithGaps<DailyConfiguration>,
  selectedKey: string | undefined,
): DailyConfiguration | undefined =>
  configurations.items.find(({ DailyConfigurationKey: key }) => key === selectedKey) ??
  findFirst(configurations);
