import { convertCamelCaseObjectToPascalCase, countGaps } from 'app/foundation/records';
import { projectRecordWithTask } from '../recordWithTask';
import type { RequestListItem, StaffMember } from '../state';
import { type OfBundle, REQUESTS, taggedApi } from '../taggedApi';
import type { RequestBundleDetails, RequestBundleLogsData } from './bundleRecords';

/** The newer calls refuse with "200 OK". The older ones answer nothing. */
type BundleAnswer = { hasError?: boolean; error?: string | null } | null;

type DetailsAnswer = Omit<RequestBundleDetails, 'requests' | 'missing'> & {
  requests: readonly (object | null)[];
  staff?: object | null;
};

/** Others change a bundle as well: opened again, it is never shown as it was. */
const FRESH = { providesTags: [REQUESTS], keepUnusedDataFor: 0 } as const;

const paramsOf = ({ companyKey, requestBundleKey }: OfBundle) => ({
  CompanyKey: companyKey,
  RequestBundleKey: requestBundleKey,
});

export const bundleApi = taggedApi.injectEndpoints({
  endpoints: (build) => {
    const change = (path: string, expects?: 'record') =>
      build.mutation<BundleAnswer, object>({
        query: (body) => ({ url: `/request/${path}`, method: 'POST', body }),
        extraOptions: { failureToldBy: 'caller', expects },
      });
    const newerChange = (path: string) => change(path, 'record');
    return {
      requestGetRequestBundleDetails: build.query<RequestBundleDetails, OfBundle>({
        query: (bundle) => ({ url: '/request/requestBundleDetails', params: paramsOf(bundle) }),
        transformResponse: readDetails,
        extraOptions: {
          failureToldBy: 'caller',
          expects: { lists: ['requests'] },
        },
        ...FRESH,
      }),
      requestGetRequestBundleLogs: build.query<RequestBundleLogsData, OfBundle>({
        query: (bundle) => ({ url: '/request/requestBundleLogs', params: paramsOf(bundle) }),
        extraOptions: { failureToldBy: 'caller', expects: { lists: ['logs'] } },
        ...FRESH,
      }),

      requestApproveRequest: change('approve'),
      requestRejectRequest: change('reject'),
      requestUndoRequest: change('undo'),
      requestAddRequestBundleApprovalNote: newerChange('addRequestBundleApprovalNote'),
      requestResubmitRequest: newerChange('resubmitRequest'),
      requestReturnRequestToSubmitter: newerChange('returnRequestToSubmitter'),
      /** Hands it on to the next step. */
      requestAdvanceRequestInWorkflow: newerChange('advanceRequestInWorkflow'),
      /** Leaves it in its step, for another approver. */
      requestReassignRequestInWorkflow: newerChange('reassignRequestInWorkflow'),
      requestPendingRejectRequest: newerChange('pendingRejectRequest'),
    };
  },
  overrideExisting: false,
});

export const { useRequestGetRequestBundleDetailsQuery, useRequestGetRequestBundleLogsQuery } =
  bundleApi;

/** Its requests as the lists draw them: they all are for the same person. */
function readDetails({ requests, staff, ...details }: DetailsAnswer): RequestBundleDetails {
  const StaffMember = convertCamelCaseObjectToPascalCase<StaffMember>(staff ?? {}, 2);
  const { items, missing } = countGaps(requests);
  return {
    ...details,
    missing,
    requests: items.map((request) => ({
      ...projectRecordWithTask<RequestListItem>(request),
      StaffMember,
    })),
  };
}

/** For `outcomeOf`. */
export const refusalIn = (answer: BundleAnswer) =>
  answer?.hasError ? (answer.error ?? 'Invalid Pending Request') : undefined;
