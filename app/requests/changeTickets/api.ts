import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { convertCamelCaseObjectToPascalCase as toPascalCase } from 'app/foundation/records';
import type { AppThunk } from 'app/foundation/state';
import type { OfCompany } from 'app/session/companies';
import { refreshRequests } from '../api';
import type { ChangeLogRequest } from '../state';

/** Who has to agree to a change, one after another. */
export interface ChangeLogWorkflowDetail {
  Name: string;
  /** Goes with each decision: the service refuses one that was made on something older. */
  Timestamp: string;
  WorkflowSteps: readonly ChangeLogWorkflowStep[];
}

export interface ChangeLogWorkflowStep {
  Name: string;
  IsCurrentStep?: boolean;
  /** The one that brings the change onto the schedule. */
  IsPublishStep?: boolean;
  PromoteNoteRequired?: boolean;
  RejectNoteRequired?: boolean;
  PromoteButtonText?: string;
  RejectButtonText?: string;
  /** Who let it pass, and when. */
  ClaimedByUserName?: string | null;
  DateModifiedUtc?: string | null;
}

interface OfTicket extends OfCompany {
  changeLogTicketKey: string;
}

interface TicketDecision extends OfTicket {
  approvalNote?: string;
  timestamp: string;
}

/** A refusal comes with "200 OK" as well. */
interface ChangeLogActionResult {
  HasError?: boolean;
  Message?: string | null;
}

const CHANGE_TICKETS = 'ChangeTickets';

export const changeTicketApi = emptySplitApi
  .enhanceEndpoints({ addTagTypes: [CHANGE_TICKETS] })
  .injectEndpoints({
    endpoints: (build) => {
      const decision = (path: string) =>
        build.mutation<ChangeLogActionResult, TicketDecision>({
          query: (body) => ({ url: `/request/${path}`, method: 'POST', body }),
          transformResponse: projectChangeLogActionResult,
          extraOptions: { failureToldBy: 'caller', expects: 'record' },
        });
      return {
        requestGetChangeLogWorkflowDetail: build.query<ChangeLogWorkflowDetail, OfTicket>({
          query: ({ companyKey, changeLogTicketKey }) => ({
            url: '/request/changeLogWorkflowDetail',
            params: {
              CompanyKey: companyKey,
              ChangeLogTicketKey: Number.parseInt(changeLogTicketKey, 10),
            },
          }),
          transformResponse: readWorkflow,
          extraOptions: { failureToldBy: 'caller', expects: 'record', keepsGaps: false },
          // Others decide as well: opened again, it is never shown as it was.
          keepUnusedDataFor: 0,
          providesTags: [CHANGE_TICKETS],
        }),
        requestAddNote: build.mutation<
          ChangeLogRequest['Notes'][number],
          OfTicket & { note: string }
        >({
          query: (body) => ({ url: '/request/addChangeLogNote', method: 'POST', body }),
          transformResponse: (answer: object) => toPascalCase(answer),
          extraOptions: { failureToldBy: 'caller', expects: 'record' },
        }),
        requestPromoteChangeLogTicketV2: decision('promoteChangeLogTicketV2'),
        requestRejectChangeLogTicketV2: decision('rejectChangeLogTicketV2'),
      };
    },
    overrideExisting: false,
  });

export const { useRequestGetChangeLogWorkflowDetailQuery } = changeTicketApi;

/** The ticket in view, and the list that it stands in: a decision is about both as they are together. */
export const refreshTickets = (): AppThunk => (dispatch) => {
  dispatch(changeTicketApi.util.invalidateTags([CHANGE_TICKETS]));
  dispatch(refreshRequests());
};

function projectChangeLogActionResult(answer: object) {
  return toPascalCase<ChangeLogActionResult>(answer);
}

function readWorkflow(answer: object): ChangeLogWorkflowDetail {
  const workflow = toPascalCase<ChangeLogWorkflowDetail>(answer);
  const steps = workflow.WorkflowSteps ?? [];
  return { ...workflow, WorkflowSteps: steps.map((step) => toPascalCase(step)) };
}
