import { RESUME_COMPLETE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { DozaraDate } from 'app/foundation/dates';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  BasicButton,
  Colors,
  DozaraText,
  missingRows,
  PageScroll,
  PhoneWindow,
  Pressable,
  Sheet,
  scheduleFormatters,
} from 'app/kit';
import { type Company, getSelectedCompanyOrThrow } from 'app/session/companies';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type ClockChoice,
  type ClockEvent,
  type ClockScheduleEntry,
  type ClockTask,
  getClockState,
} from '../state';
import { choose, closeForgottenChoice, tellClock } from './runClock';

const { formatColor, formatScheduleEntryTime } = scheduleFormatters;

/** Lies over the screen while there is a task or a shift to choose, and until the choice is sent. */
export function ClockChooser() {
  const dispatch = useThunkDispatch();
  const { choice, at, chosenKey } = useAppSelector(getClockState);
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const close = () => {
    if (at === 'choosing') dispatch(tellClock({ type: 'ended' }));
  };
  const closeIfForgotten = useCallback(() => dispatch(closeForgottenChoice()), [dispatch]);
  useEventListener(RESUME_COMPLETE_EVENT, closeIfForgotten);
  useEffect(
    function closeWithPage() {
      // Behind the lock, it was open all the time.
      closeIfForgotten();
      return closeIfForgotten;
    },
    [closeIfForgotten],
  );

  return (
    <PhoneWindow
      animationType="fade"
      isVisible={choice !== undefined}
      name="Clock In"
      onRequestClose={close}
    >
      <View style={styles.screen}>
        <Pressable accessible={false} onPress={close} style={StyleSheet.absoluteFill} />
        {choice && (
          <Sheet style={styles.sheet}>
            <PageScroll contentContainerStyle={styles.options}>
              <DozaraText accessibilityRole="header" style={styles.title}>
                Clock In
              </DozaraText>
              <DozaraText style={styles.subTitle}>
                {'tasks' in choice ? 'Select Task' : 'Select Assignment'}
              </DozaraText>
              {missingIn(choice)}
              {listOptions(choice, company).map(({ key, title, task, testProperty, event }) => (
                <BasicButton
                  backgroundColor={formatColor(task.Style?.ColorBackgroundHex)}
                  disabled={at !== 'choosing'}
                  key={key}
                  onPress={() => dispatch(choose(event))}
                  showLoadingSpinner={at !== 'choosing' && key === chosenKey}
                  testProperty={testProperty}
                  textColor={formatColor(task.Style?.ColorForegroundHex)}
                  title={title}
                />
              ))}
            </PageScroll>
            <BasicButton
              backgroundColor={Colors.LightBlueGray}
              disabled={at !== 'choosing'}
              onPress={close}
              textColor={Colors.DarkGrey}
              title="Cancel"
            />
          </Sheet>
        )}
      </View>
    </PhoneWindow>
  );
}

const missingIn = (choice: ClockChoice) =>
  'tasks' in choice
    ? missingRows(choice.tasks.missing, 'task')
    : missingRows(choice.entries.missing, 'assignment');

interface Option {
  key: string;
  title: string;
  task: Pick<ClockTask, 'Style'>;
  testProperty: string;
  event: ClockEvent;
}

/** Whoever works on one that can't be shown has to clock in all the same. */
const NONE_OF_THESE: Option = {
  key: 'none',
  title: 'Without Assignment',
  task: {},
  testProperty: 'Home:ClockIn:WithoutAssignment',
  event: { type: 'shiftChosen' },
};

function listOptions(choice: ClockChoice, company: Company): Option[] {
  if ('entries' in choice) {
    const { items, missing } = choice.entries;
    const options = items.map((entry) => toShiftOption(entry, company));
    return missing > 0 ? [...options, NONE_OF_THESE] : options;
  }
  return choice.tasks.items.map((task) => ({
    key: task.TaskKey,
    title: task.Abbreviation,
    task,
    testProperty: `Home:ClockIn:Task:${task.Abbreviation}`,
    event: { type: 'taskChosen', taskKey: task.TaskKey },
  }));
}

function toShiftOption(entry: ClockScheduleEntry, company: Company): Option {
  const { ScheduleKey: scheduleKey, Date: date, Task: task } = entry;
  const day = new DozaraDate(date).formatAsDateForCompany(company);
  const times = formatScheduleEntryTime(entry, '', company.TimeFormat);
  return {
    key: scheduleKey,
    title: `${day} ${task.Abbreviation} ${times}`,
    task,
    testProperty: `Home:ClockIn:Assignment:${task.Abbreviation}`,
    event: { type: 'shiftChosen', scheduleKey },
  };
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: Colors.FadedBlack,
  },
  sheet: { paddingHorizontal: 12, gap: 8 },
  options: { gap: 8 },
  title: { fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
  subTitle: { fontSize: 16, textAlign: 'center' },
});
