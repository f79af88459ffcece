import { TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import {
  convertPascalCaseObjectToCamelCase,
  countGaps,
  isDefined,
  type WithGaps,
} from 'app/foundation/records';
import type { OfCompany } from 'app/session/companies';
import { asOlderCall } from 'app/session/server';
import { timeClockApi } from '../../api';
import { countNamed } from '../../countNamed';
import { type ClockTask, changePunchEdit, type PunchEditing } from '../../state';

/** What a punch that is put right or added can be for. */
export type TimePunchTask = ClockTask & { Name?: string };

/** Why it is. */
export interface TimePunchReasonCodeItem {
  /** What people call it by. */
  id: number | string;
  code: string;
  timeClockReasonCodeKey: number | string;
}

interface ReasonCodes {
  reasonCodes: WithGaps<TimePunchReasonCodeItem>;
  isReasonCodeRequired: boolean;
}

interface ReasonCodesAnswer {
  ReasonCodes?: (object | null)[] | null;
  IsReasonCodeRequired?: boolean;
}

type AllowedTasksArgs = OfCompany & {
  /** The day on which the punch begins, such as "2027-03-14". */
  clockInDateLocal: string;
};

export const { useManageTimePunchesGetTasksQuery, useManageTimePunchesTimeClockReasonCodesQuery } =
  timeClockApi.injectEndpoints({
    endpoints: (build) => ({
      manageTimePunchesGetTasks: build.query<WithGaps<TimePunchTask>, AllowedTasksArgs>({
        query: ({ companyKey, clockInDateLocal }) =>
          asOlderCall({
            url: '/manageTimePunches/getTasks',
            params: { CompanyKey: companyKey, ClockInDateLocal: clockInDateLocal },
          }),
        transformResponse: ({ Data }: { Data?: (TimePunchTask | null)[] | null }) =>
          countNamed(Data, 'TaskKey', 'Abbreviation', 'Unnamed Task'),
        extraOptions: { ...TOLD_BY_CALLER, expects: 'record' },
      }),
      manageTimePunchesTimeClockReasonCodes: build.query<ReasonCodes, OfCompany>({
        query: ({ companyKey }) =>
          asOlderCall({
            url: '/manageTimePunches/timeClockReasonCodes',
            params: { CompanyKey: companyKey },
          }),
        transformResponse: (answer: ReasonCodesAnswer) => {
          const codes = answer.ReasonCodes?.map(
            (code) => code && convertPascalCaseObjectToCamelCase<TimePunchReasonCodeItem>(code),
          );
          const reasonCodes = countGaps(
            codes,
            (one) => isDefined(one.timeClockReasonCodeKey) && one.code,
          );
          return {
            reasonCodes,
            // Where none can be chosen, people still have to get their hours right: the service has the last word.
            isReasonCodeRequired:
              reasonCodes.items.length > 0 && Boolean(answer.IsReasonCodeRequired),
          };
        },
        extraOptions: { ...TOLD_BY_CALLER, expects: 'record' },
      }),
    }),
    overrideExisting: false,
  });

/** The punch that is being edited takes it over. */
export const selectTimePunchTask = (editing: PunchEditing, timeClockTask: TimePunchTask) =>
  changePunchEdit(editing, { timeClockTask });

/** Likewise. */
export const selectTimePunchReasonCodes = (
  editing: PunchEditing,
  { code: reasonCode, timeClockReasonCodeKey }: TimePunchReasonCodeItem,
) => changePunchEdit(editing, { reasonCode, timeClockReasonCodeKey });
