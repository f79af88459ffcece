import type { QueryReturnValue } from '@reduxjs/toolkit/query';
import type { QueryMeta } from 'app/foundation/endpointOptions';
import { readFailure } from './responses';

/**
 * Puts a question that `Api` asks into the query cache, where it is kept and asked again like any other:
 * `queryFn: ({ companyKey }) => cached(Api._getJson(…), readAnswer)`. Whoever asks tells of a failure.
 */
export async function cached<Answer, Result>(
  call: Promise<Answer | null>,
  read: (answer: Answer | null) => Result,
): Promise<QueryReturnValue<Result, never, QueryMeta>> {
  try {
    return { data: read(await call) };
  } catch (error) {
    return { error: (await readFailure(error)) as never, meta: { failureToldBy: 'caller' } };
  }
}
