import { DozaraDate } from 'app/foundation/dates';
import { LocalStorageSections, retrieveDataInLocalStorage } from 'app/foundation/localStorage';
import { useThunkDispatch } from 'app/foundation/state';
import { fetchDisableAppUpdatePrompts } from 'app/session/updates';
import { useCallback, useEffect, useState } from 'react';

const { LastCrash, LastReviewPromptAttempt, SeededAppReviewElgibilityDate } = LocalStorageSections;

export type DateSection =
  typeof LastCrash | typeof LastReviewPromptAttempt | typeof SeededAppReviewElgibilityDate;

const SECTIONS: DateSection[] = [LastCrash, LastReviewPromptAttempt, SeededAppReviewElgibilityDate];

/** The days that decide whether somebody is asked for a review, as the phone keeps them. */
export function useStoredDates() {
  const dispatch = useThunkDispatch();
  const [dates, setDates] = useState<Partial<Record<DateSection, string | null>>>({});

  const readFromStorage = useCallback(
    async function readFromStorage() {
      dispatch(fetchDisableAppUpdatePrompts());
      for (const section of SECTIONS) {
        const text = await retrieveDataInLocalStorage(section);
        setDates((others) => ({ ...others, [section]: text }));
      }
    },
    [dispatch],
  );

  useEffect(
    function readAtFirst() {
      readFromStorage();
    },
    [readFromStorage],
  );

  return { dates, readFromStorage };
}

export const dayOrUndefined = (text: string | null | undefined) =>
  text ? new DozaraDate(text).formatAsMonthDayYear() : 'UNDEFINED';
