import { useNavigation } from '@react-navigation/native';
import type { DozaraDate } from 'app/foundation/dates';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { back, detailsOptions, type ScreenContext, useNavEvents } from 'app/session/navigation';
import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { getMakeRequestState, getRequestSchedule, isBypassRequestRulesEnabled } from '../state';
import { hasChosenDays, pressDay } from './chosenDays';
import { DONE, DoneButton } from './DoneButton';
import { RequestConflictsScheduleCalendar } from './RequestConflictsScheduleCalendar';
import { useTakeDays } from './useTakeDays';

/** Where the days of a request are chosen. The request has them once "Done" is pressed. */
export function RequestConflictsSchedule() {
  const navigation = useNavigation();
  const dispatch = useThunkDispatch();
  const { calendarState, requestingType } = useAppSelector(getMakeRequestState);
  const schedule = useAppSelector(getRequestSchedule);
  const isBypassing = useAppSelector(isBypassRequestRulesEnabled);
  const rules = useMemo(
    () => ({ schedule, requestingType, isBypassRequestRulesEnabled: isBypassing }),
    [schedule, requestingType, isBypassing],
  );
  const [chosen, setChosen] = useState(calendarState);
  const { takeDays, isTaking } = useTakeDays();

  const isDoneEnabled = hasChosenDays(chosen);
  useLayoutEffect(
    function updateDoneButton() {
      navigation.setOptions({
        headerRight: () => <DoneButton isBusy={isTaking} isEnabled={isDoneEnabled} />,
      });
    },
    [navigation, isDoneEnabled, isTaking],
  );
  useNavEvents({
    onNavigationButtonAction: (name) => name === DONE && takeDays(chosen, schedule),
    onNavigationToCurrentTab: () => dispatch(back()),
  });
  useEffect(() => DozaraToast.closeAll, []);

  function press(day: DozaraDate) {
    // They are on their way into the request as they were.
    if (isTaking) return;
    const pressed = pressDay(chosen, day.formatAsYearMonthDay(), rules);
    setChosen(pressed.chosen);
    DozaraToast.closeAll();
    if (pressed.message) {
      DozaraToast.show({ colorScheme: ColorScheme.Danger, title: pressed.message });
    }
  }

  return <RequestConflictsScheduleCalendar chosen={chosen} onPressDay={press} rules={rules} />;
}

RequestConflictsSchedule.navigationOptions = (context: ScreenContext) => ({
  ...detailsOptions('Select Request Days')(context),
  headerRight: () => <DoneButton isEnabled={false} />,
});
