import { TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import { convertPascalCaseObjectToCamelCase } from 'app/foundation/records';
import type { OfCompany } from 'app/session/companies';
import { asOlderCall } from 'app/session/server';
import { timeClockApi } from '../../api';
import type { EditTimePunchEvent } from '../../state';
import type { TimePunchAttestationInfo } from '../attestation';
import type { EditTimePunchParams } from '../routes';

type EditedPunchArgs = OfCompany &
  Pick<
    EditTimePunchParams,
    'timePunchRequestKey' | 'timePunchEventKey' | 'scheduleEntryKey' | 'isAdd'
  >;

type AttestationArgs = OfCompany &
  Pick<EditTimePunchParams, 'scheduleEntryKey' | 'timePunchEventKey' | 'timePunchTaskKey'>;

const editedPunch = {
  query: (args: EditedPunchArgs) =>
    asOlderCall({
      url: '/manageTimePunches/timePunch',
      params: {
        CompanyKey: args.companyKey,
        TimePunchEventRequestKey: args.timePunchRequestKey,
        TimePunchEventKey: args.timePunchEventKey,
        ScheduleKey: args.scheduleEntryKey,
        IsAdd: args.isAdd ?? false,
      },
    }),
  transformResponse: (answer: object) =>
    convertPascalCaseObjectToCamelCase<EditTimePunchEvent>(answer),
  extraOptions: { ...TOLD_BY_CALLER, expects: ['ScheduleEntryKey'] },
};

export const {
  endpoints: { manageTimePunchesTimePunchNow: punchNow },
  useManageTimePunchesTimePunchQuery,
  useManageTimePunchesGetTimePunchAttestationMessageQuery,
} = timeClockApi.injectEndpoints({
  endpoints: (build) => ({
    /** What an editing begins with: for a punch to be added, what the service prepares. */
    manageTimePunchesTimePunch: build.query<EditTimePunchEvent, EditedPunchArgs>({
      ...editedPunch,
      // Nobody may begin with what was true an hour ago.
      keepUnusedDataFor: 0,
    }),
    /** What others have made of it since, without a change to the page that edits it. */
    manageTimePunchesTimePunchNow: build.query<EditTimePunchEvent, EditedPunchArgs>(editedPunch),
    manageTimePunchesGetTimePunchAttestationMessage: build.query<
      TimePunchAttestationInfo | null,
      AttestationArgs
    >({
      query: ({ companyKey, scheduleEntryKey, timePunchEventKey, timePunchTaskKey }) =>
        asOlderCall({
          url: '/manageTimePunches/getTimePunchAttestationMessage',
          params: {
            CompanyKey: companyKey,
            TimePunchEventKey: timePunchEventKey,
            TimeClockTaskKey: timePunchTaskKey,
            ScheduleEntryKey: scheduleEntryKey,
          },
        }),
      extraOptions: TOLD_BY_CALLER,
    }),
  }),
  overrideExisting: false,
});
