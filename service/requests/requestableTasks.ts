import type { Rota } from '../hospital/hospital.ts';
import type { Task } from '../hospital/tasks.ts';
import { styleRecord } from '../schedule/scheduleItems.ts';
import { LEAVE_FORM } from './leaveForm.ts';
import { workflowKeyOf } from './workflows.ts';

const Selection = { both: 0, range: 1, singleDays: 2 } as const;
/** How the app is told that a task has no usual time. */
const NO_TIME = '00:03';

const PLAIN = {
  timesNecessityType: 'Hidden',
  creditNecessityType: 'Hidden',
  addRequestNoteRequiredType: 'None',
  requestConfigurationTaskDateSelectionType: Selection.both as number,
  requestFormKey: null as string | null,
  requestFormName: null as string | null,
};

/** What can be asked for, by short name; each has something else to fill in. */
const CONFIGURATIONS: Record<string, Partial<typeof PLAIN>> = {
  VAC: {},
  EDU: {
    addRequestNoteRequiredType: 'Required',
    requestConfigurationTaskDateSelectionType: Selection.singleDays,
  },
  FML: { requestFormKey: LEAVE_FORM.key, requestFormName: LEAVE_FORM.name },
  'ICU D': {
    timesNecessityType: 'Required',
    creditNecessityType: 'Optional',
    addRequestNoteRequiredType: 'Optional',
    requestConfigurationTaskDateSelectionType: Selection.range,
  },
  'ICU OC': {
    timesNecessityType: 'Optional',
    requestConfigurationTaskDateSelectionType: Selection.singleDays,
  },
};

export const requestFormKeyOf = ({ abbreviation }: Task) =>
  CONFIGURATIONS[abbreviation]?.requestFormKey ?? null;

export const requestableTasks = ({ tasks }: Rota) =>
  tasks
    .filter(({ abbreviation }) => abbreviation in CONFIGURATIONS)
    // Days off come first.
    .toSorted((one, other) => Number(one.isCredit) - Number(other.isCredit));

const NoteRule = { none: 0, required: 1, optional: 2 } as const;

/** What people have to say who want to be taken off such a shift. */
export const removalRulesOf = ({ unit }: Task) => ({
  isApproverSelectionRequired: unit === 'ICU',
  removeRequestNoteRequiredType:
    unit === 'ICU' ? NoteRule.required : unit === 'ED' ? NoteRule.optional : NoteRule.none,
});

/** In the words of the newer calls. */
export function requestTaskRecord(task: Task) {
  const hasTimes = task.name.endsWith('Day');
  return {
    task: {
      taskKey: task.taskKey,
      name: task.name,
      abbreviation: task.abbreviation,
      isPrintStart: task.start !== undefined,
      isPrintEnd: task.end !== undefined,
      style: styleRecord(task.style),
    },
    timeDisplay: task.start && `${task.start} - ${task.end}`,
    ...PLAIN,
    ...CONFIGURATIONS[task.abbreviation],
    taskDefaultStartTime: hasTimes ? task.start : NO_TIME,
    taskDefaultEndTime: hasTimes ? task.end : NO_TIME,
    forceTimes: false,
    requestWorkflowKey: workflowKeyOf(task),
    ...removalRulesOf(task),
  };
}
