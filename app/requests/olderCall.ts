import type { QueryReturnValue } from '@reduxjs/toolkit/query';
import type { QueryMeta } from 'app/session/server';

/**
 * Puts a question of the service's older kind into the query cache, where it is kept and asked again
 * like any other. Whoever asks tells of a failure.
 */
export async function cached<Answer, Result>(
  call: Promise<Answer | null>,
  read: (answer: Answer | null) => Result,
): Promise<QueryReturnValue<Result, never, QueryMeta>> {
  try {
    return { data: read(await call) };
  } catch (error) {
    return { error: error as never, meta: { failureToldBy: 'caller' } };
  }
}
