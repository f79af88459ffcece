import { emptySplitApi } from 'app/foundation/emptySplitApi';
import type { OfCompany } from 'app/schedule/state';
import { AddRequestType } from '../making/submissionBodies';
import type { SubmitRequestResult } from '../state';

interface Removal extends OfCompany {
  scheduleKey?: string;
  staffMemberKey: string;
  taskKey: string;
  date: string;
  notes: string;
  approverUserKey?: string;
}

export const removalApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    /** Asks for somebody to be taken off one shift. */
    requestSubmitRemoval: build.mutation<SubmitRequestResult, Removal>({
      query: ({ date, ...removal }) => ({
        url: '/mobileRequest/addRequest',
        method: 'POST',
        body: {
          CompanyKey: removal.companyKey,
          RequestType: AddRequestType.Remove,
          ScheduleKey: removal.scheduleKey,
          StaffMemberKey: removal.staffMemberKey,
          TaskKey: removal.taskKey,
          StartDate: date,
          EndDate: date,
          Notes: removal.notes,
          AssignedApprovalUserKey: removal.approverUserKey,
        },
      }),
      extraOptions: { failureToldBy: 'caller', expects: ['Counts'] },
    }),
  }),
  overrideExisting: false,
});

export const { useRequestSubmitRemovalMutation } = removalApi;
