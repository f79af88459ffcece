import { emptySplitApi } from 'app/foundation/emptySplitApi';
import type { OfCompany } from 'app/session/companies';

/** Every change to a request asks for what is on screen of these again, and forgets the rest. */
export const REQUESTS = 'Requests';

export const taggedApi = emptySplitApi.enhanceEndpoints({ addTagTypes: [REQUESTS] });

/** For questions about requests that were sent together. */
export interface OfBundle extends OfCompany {
  requestBundleKey: string;
}
