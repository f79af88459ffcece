import type { DozaraDate } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { detailsOptions, useHeaderAction } from 'app/session/navigation';
import { useEffect, useMemo, useState } from 'react';
import { getMakeRequestState, getRequestSchedule, isBypassRequestRulesEnabled } from '../state';
import { hasChosenDays, pressDay } from './chosenDays';
import { RequestConflictsScheduleCalendar } from './RequestConflictsScheduleCalendar';
import { hideWordsOfDays, tellOfDays, useTakeDays } from './useTakeDays';

/** Where the days of a request are chosen. The request has them once "Done" is pressed. */
export function RequestConflictsSchedule() {
  const { calendarState, requestingType } = useAppSelector(getMakeRequestState);
  const schedule = useAppSelector(getRequestSchedule);
  const isBypassing = useAppSelector(isBypassRequestRulesEnabled);
  const rules = useMemo(
    () => ({ schedule, requestingType, isBypassRequestRulesEnabled: isBypassing }),
    [schedule, requestingType, isBypassing],
  );
  const [chosen, setChosen] = useState(calendarState);
  const { takeDays, isTaking } = useTakeDays();

  useHeaderAction({
    title: 'Done',
    isEnabled: hasChosenDays(chosen),
    isBusy: isTaking,
    onPress: () => takeDays(chosen, schedule),
  });
  useEffect(() => hideWordsOfDays, []);

  function press(day: DozaraDate) {
    // They are on their way into the request as they were.
    if (isTaking) return;
    const pressed = pressDay(chosen, day.formatAsYearMonthDay(), rules);
    setChosen(pressed.chosen);
    if (pressed.message) tellOfDays(pressed.message);
    else hideWordsOfDays();
  }

  return <RequestConflictsScheduleCalendar chosen={chosen} onPressDay={press} rules={rules} />;
}

RequestConflictsSchedule.navigationOptions = detailsOptions('Select Request Days');
