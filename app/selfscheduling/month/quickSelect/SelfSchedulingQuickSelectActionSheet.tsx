import { QueryFailure } from 'app/answers';
import type { WithGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  type ActionSheetOption,
  DozaraActionSheet,
  missingRows,
  NothingHere,
  ProgressBar,
  TaskLabel,
  TaskLabelType,
} from 'app/kit';
import { type Company, getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet } from 'react-native';
import { useQuickSelectOptions } from '../../answers/periodAnswers';
import { readNamed } from '../../answers/readNamed';
import {
  type QuickSelectOption,
  type QuickSelectOptionList,
  selfSchedulingActions,
  selfSchedulingSelectors,
} from '../../state';
import { projectTaskFromDto } from '../projectScheduleEntry';
import { formatStartAndEndTime } from './formatStartAndEndTime';

type SheetProps = { isOpen: boolean; onClose: () => void };

/** Chooses what one tap on a day claims. */
export function SelfSchedulingQuickSelectActionSheet({ isOpen, onClose }: SheetProps) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const chosen = useAppSelector(selfSchedulingSelectors.getSelectedQuickSelectOption);
  const options = useQuickSelectOptions();
  const { currentData, isFetching } = options;
  const choices = currentData && readChoices(currentData);
  const gap = choices && missingRows(choices.missing, 'task');

  return (
    <DozaraActionSheet
      isOpen={isOpen}
      onClose={onClose}
      onPressItem={({ choice, isSelected }) => {
        if (!isSelected) dispatch(selfSchedulingActions.setSelectedQuickSelectOption(choice));
      }}
      options={(choices?.items ?? []).map((choice) => toSheetOption(choice, chosen, company))}
      title="Select Task"
    >
      <QueryFailure query={options} />
      {!choices && isFetching && <ProgressBar style={styles.loading} />}
      {choices?.items.length === 0 && !gap && (
        <NothingHere text="There are no tasks to choose from" />
      )}
      {gap}
    </DozaraActionSheet>
  );
}

function readChoices({ items, tasks }: QuickSelectOptionList): WithGaps<QuickSelectOption> {
  const named = readNamed(items, tasks);
  const choices = named.items.map(({ quickSelectOptionKey, task, startTime, endTime }) => ({
    quickSelectOptionKey,
    task,
    startTime: startTime ?? undefined,
    endTime: endTime ?? undefined,
  }));
  return { items: choices, missing: named.missing };
}

type SheetOption = ActionSheetOption & { choice: QuickSelectOption };

function toSheetOption(
  choice: QuickSelectOption,
  chosen: QuickSelectOption | undefined,
  company: Company,
): SheetOption {
  const { quickSelectOptionKey, task, startTime, endTime } = choice;
  return {
    choice,
    label: task.abbreviation,
    isSelected: quickSelectOptionKey === chosen?.quickSelectOptionKey,
    customLabel: () => (
      <TaskLabel
        numberOfLines={3}
        task={projectTaskFromDto(task, startTime, endTime)}
        taskLabelType={TaskLabelType.NurseScheduling}
        time={formatStartAndEndTime(choice, company)}
      />
    ),
  };
}

const styles = StyleSheet.create({ loading: { height: 72 } });
