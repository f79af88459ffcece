import { ErrorContext } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import type { StaffMember, Task } from 'app/schedule/state';
import { conflictWords } from './conflictWords';
import { fillWords, type MessagePiece } from './fillWords';
import {
  AssignmentConflictType,
  ConflictAction,
  type ConflictMessageData,
  type ConflictReason,
  textForConflictType,
} from './state';

type ByKey<Value> = Partial<Record<string, Value>>;

/** Whom and what the reasons are about. */
export interface ConflictSubjects {
  conflictStaffMembers: ByKey<StaffMember>;
  conflictTasks: ByKey<Task>;
  /** What entries show in place of their task's abbreviation. */
  conflictScheduleEntryDisplayNames?: ByKey<string> | null;
  /** Of the entry that stands in the way, in place of the one that the reason names. */
  scheduleEntryKey?: string;
}

/** A message for each reason. */
export function buildValidationMessageHtml(
  reasons: readonly ConflictReason[],
  subjects: ConflictSubjects,
): MessagePiece[][] {
  return reasons.map((reason) => buildConflictMessage(reason, subjects));
}

export function buildConflictMessage(
  { Message, ConflictType, ConflictAction: action, MessageData }: ConflictReason,
  subjects: ConflictSubjects,
): MessagePiece[] {
  if (Message) return [Message];
  return buildMessageNodesFromData(ConflictType, action, MessageData ?? {}, subjects);
}

function buildMessageNodesFromData(
  type: number,
  action: ConflictReason['ConflictAction'],
  data: ConflictMessageData,
  subjects: ConflictSubjects,
): MessagePiece[] {
  if (!(type in AssignmentConflictType)) {
    reportUnknownType(type);
    return [UNKNOWN];
  }
  const words = conflictWords[type] ?? '{Nothing}';
  const values = {
    ...textsOf(data),
    ...chipsOf(data, subjects),
    Severity: action === ConflictAction.Block ? 'Block' : 'Warning',
  };
  return (
    fillWords(typeof words === 'function' ? words(data) : words, values) ?? [
      `A conflict of type ${textForConflictType(type)} occurred`,
    ]
  );
}

const UNKNOWN =
  'An unknown conflict is preventing this action. Please try completing this action in your web browser.';

function reportUnknownType(type: number): void {
  Log.error(
    `An unknown conflict type was unable to be rendered. Please add ${type} to AssignmentConflictType`,
    {
      logTag: 'ConflictMessageNodeBuilder',
      errorReportData(report) {
        report.context = ErrorContext.UnknownAssignmentConflict;
      },
    },
  );
}

function textsOf(data: ConflictMessageData): ByKey<string> {
  const texts = Object.entries(data).flatMap(([name, value]) =>
    value === null || value === undefined || value === '' ? [] : [[name, String(value)]],
  );
  const { StartTime, EndTime } = data;
  return {
    ...Object.fromEntries(texts),
    ...(StartTime && EndTime && { Hours: `${StartTime} - ${EndTime}` }),
  };
}

function chipsOf(data: ConflictMessageData, subjects: ConflictSubjects): ByKey<MessagePiece> {
  const { conflictStaffMembers, conflictTasks, conflictScheduleEntryDisplayNames } = subjects;
  const staff = conflictStaffMembers[data.StaffMemberKey ?? ''];
  const task = conflictTasks[data.TaskKey ?? ''];
  const missingTask = conflictTasks[data.MissingTaskKey ?? ''];
  const entryKey = subjects.scheduleEntryKey ?? data.ConflictingScheduleEntryKey ?? '';
  const entryName = conflictScheduleEntryDisplayNames?.[entryKey];
  return {
    Staff: staff && { staff },
    Task: task && { task: entryName ? { ...task, Abbreviation: entryName } : task },
    MissingTask: missingTask && { task: missingTask },
  };
}
