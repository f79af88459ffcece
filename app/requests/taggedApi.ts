import { emptySplitApi } from 'app/foundation/emptySplitApi';

/** Every change to a request asks for what is on screen of these again, and forgets the rest. */
export const REQUESTS = 'Requests';

export const taggedApi = emptySplitApi.enhanceEndpoints({ addTagTypes: [REQUESTS] });
