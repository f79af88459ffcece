import { countBy } from 'es-toolkit/array';
import type { RequestBundleListItem, RequestListItem } from '../state';

/**
 * The requests of a bundle become one row, which stands where the first of them stood and goes from the
 * earliest to the latest day, whatever their order.
 */
export function combineBundledRequests(
  requests: readonly RequestListItem[],
): (RequestListItem | RequestBundleListItem)[] {
  const sizes = countBy(requests, ({ RequestBundleKey }) => RequestBundleKey ?? '');
  const bundles = new Map<string, RequestBundleListItem>();
  const rows: (RequestListItem | RequestBundleListItem)[] = [];

  for (const request of requests) {
    const { RequestBundleKey: key } = request;
    const bundle = key ? bundles.get(key) : undefined;
    if (bundle) {
      // Texts that are written year first.
      if (request.Date < bundle.DateRangeStart) bundle.DateRangeStart = request.Date;
      if (request.Date > bundle.DateRangeEnd) bundle.DateRangeEnd = request.Date;
    } else if (key && (sizes[key] ?? 0) > 1) {
      const row = bundleOf(request, key);
      bundles.set(key, row);
      rows.push(row);
    } else {
      rows.push(request);
    }
  }
  return rows;
}

function bundleOf(request: RequestListItem, RequestBundleKey: string): RequestBundleListItem {
  return {
    RequestBundleKey,
    RequestKey: request.RequestKey,
    RequestType: request.RequestType,
    RequestStatus: request.RequestStatus,
    StaffMember: request.StaffMember,
    Task: request.Task,
    HasNote: request.HasNote,
    IsCredit: request.IsCredit,
    IsReturnedToSubmitter: request.IsReturnedToSubmitter,
    IsPendingRejection: request.IsPendingRejection,
    DateRangeStart: request.Date,
    DateRangeEnd: request.Date,
  };
}
