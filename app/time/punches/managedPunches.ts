import { countGaps, type WithGaps } from 'app/foundation/records';
import type { OfCompany } from 'app/session/companies';
import { timeClockApi } from '../api';
import type { ClockTask, TimePunchKey, WallText } from '../state';

type Key = number | string;

/** A punch of an assignment, or what somebody asked to have put right about one. */
export interface ManagedTimePunch {
  /** None: it is missing, or it was asked to be added. */
  TimePunchEventKey?: TimePunchKey;
  /** Of what waits for approval. */
  TimePunchEventRequestKey?: Key;
  CreatedDateTimeLocal?: WallText;
  EffectiveStartDateTimeLocal?: WallText;
  /** None while it is open. */
  EffectiveEndDateTimeLocal?: WallText;
  /** As it was clocked. */
  ActualStartDateTimeLocal?: WallText;
  ActualEndDateTimeLocal?: WallText;
  TimePunchTask?: ClockTask & { Name?: string };
  DurationHours?: number | string;
  DurationMinutes?: number | string;
  /** What people call the reason by. */
  TimeClockReasonCode?: string;
  Note?: string;
  IsStruck: boolean;
  IsTimeClockActualTimeDisplayEnabled: boolean;
  IsViewOnly: boolean;
  /** Of the text that was agreed to. */
  TimePunchAttestationMessageKey?: Key;
}

type Optional<Value> = Value | null | undefined;

interface PunchItem {
  timePunchEventKey?: Optional<TimePunchKey>;
  timePunchEventRequestKey?: Optional<Key>;
  createdDateTimeLocal?: Optional<WallText>;
  effectiveStartDateTimeLocal?: Optional<WallText>;
  effectiveEndDateTimeLocal?: Optional<WallText>;
  actualStartDateTimeLocal?: Optional<WallText>;
  actualEndDateTimeLocal?: Optional<WallText>;
  taskKey?: Optional<string>;
  durationHours?: Optional<number | string>;
  durationMinutes?: Optional<number | string>;
  timeClockReasonCodeKey?: Optional<Key>;
  note?: Optional<string>;
  isStruck?: boolean;
  isTimeClockActualTimeDisplayEnabled?: boolean;
  isViewOnly?: boolean;
  timePunchAttestationMessageKey?: Optional<Key>;
}

interface TaskItem {
  taskKey: string;
  name: string;
  abbreviation: string;
  style?: { colorForegroundHex?: string; colorBackgroundHex?: string };
}

export interface ManagedPunchesAnswer {
  items: PunchItem[];
  tasks?: Optional<Record<string, TaskItem>>;
  timeClockReasonCodes?: Optional<Record<string, { code: string }>>;
}

/** Each with its task and reason in place of their keys. */
export function projectTimePunchItems({
  items,
  tasks,
  timeClockReasonCodes,
}: ManagedPunchesAnswer): ManagedTimePunch[] {
  return items.map((item) => {
    const task = tasks?.[item.taskKey ?? ''];
    return {
      TimePunchEventKey: item.timePunchEventKey ?? undefined,
      TimePunchEventRequestKey: item.timePunchEventRequestKey ?? undefined,
      CreatedDateTimeLocal: item.createdDateTimeLocal ?? undefined,
      EffectiveStartDateTimeLocal: item.effectiveStartDateTimeLocal ?? undefined,
      EffectiveEndDateTimeLocal: item.effectiveEndDateTimeLocal ?? undefined,
      ActualStartDateTimeLocal: item.actualStartDateTimeLocal ?? undefined,
      ActualEndDateTimeLocal: item.actualEndDateTimeLocal ?? undefined,
      TimePunchTask: task && {
        TaskKey: task.taskKey,
        Name: task.name,
        Abbreviation: task.abbreviation,
        Style: {
          ColorForegroundHex: task.style?.colorForegroundHex,
          ColorBackgroundHex: task.style?.colorBackgroundHex,
        },
      },
      DurationHours: item.durationHours ?? undefined,
      DurationMinutes: item.durationMinutes ?? undefined,
      TimeClockReasonCode: timeClockReasonCodes?.[item.timeClockReasonCodeKey ?? '']?.code,
      Note: item.note ?? undefined,
      IsStruck: item.isStruck ?? false,
      IsTimeClockActualTimeDisplayEnabled: item.isTimeClockActualTimeDisplayEnabled ?? false,
      IsViewOnly: item.isViewOnly ?? false,
      TimePunchAttestationMessageKey: item.timePunchAttestationMessageKey ?? undefined,
    };
  });
}

type AnswerWithGaps = Omit<ManagedPunchesAnswer, 'items'> & { items: (PunchItem | null)[] };

function readPunches(answer: AnswerWithGaps): WithGaps<ManagedTimePunch> {
  const { items, missing } = countGaps(answer.items);
  return { items: projectTimePunchItems({ ...answer, items }), missing };
}

export type ManagedPunchesArgs = OfCompany & { scheduleKey: string; staffMemberKey: string };

export const managedPunchesApi = timeClockApi.injectEndpoints({
  endpoints: (build) => ({
    manageTimePunchGetManagedTimePunches: build.query<
      WithGaps<ManagedTimePunch>,
      ManagedPunchesArgs
    >({
      query: ({ companyKey, scheduleKey, staffMemberKey }) => ({
        url: '/managetimepunch/punches',
        params: {
          CompanyKey: companyKey,
          ScheduleKey: scheduleKey,
          StaffMemberKey: staffMemberKey,
        },
      }),
      transformResponse: readPunches,
      extraOptions: { failureToldBy: 'caller', expects: { lists: ['items'] } },
      providesTags: ['TimePunches'],
    }),
  }),
  overrideExisting: false,
});

export const { useManageTimePunchGetManagedTimePunchesQuery } = managedPunchesApi;
