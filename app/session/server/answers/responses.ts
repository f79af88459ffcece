import { isServerResponse } from 'app/foundation/errors';

export const acceptableStatuses: readonly number[] = [200, 204, 404];

export type ResolveCondition = (response: Response) => boolean;

interface ResponseRules {
  suppressErrors?: boolean;
  resolveCondition?: ResolveCondition;
}

/** Resolves or rejects with the answer itself, its body unread, so that callers can read it. */
export async function handleFetchResponse(
  response: Response,
  { suppressErrors = false, resolveCondition = () => true }: ResponseRules = {},
): Promise<Response> {
  const isAcceptable = acceptableStatuses.includes(response.status) && resolveCondition(response);
  if (isAcceptable || suppressErrors) return response;
  throw response;
}

interface Refusal {
  ModelState?: Record<string, string[]>;
}

/** The validation messages of a refused request, in the order of its fields. */
export async function getFlattenedErrorsFromResponse(failure: unknown): Promise<string[]> {
  const { status, data } = (failure ?? {}) as { status?: unknown; data?: Refusal | null };
  if (status !== 400) return [];
  const { ModelState } = (isServerResponse(failure) ? await failure.json() : data) ?? {};
  return Object.values<string[]>(ModelState ?? {})
    .flat()
    .filter(Boolean);
}

/** As queries have it: the answer's body can be read only once, so what it says is kept with its status. */
export async function readFailure(failure: unknown): Promise<unknown> {
  if (!isServerResponse(failure)) return failure;
  const data = await failure
    .clone()
    .json()
    .catch(() => undefined);
  return { status: failure.status, data };
}

/** What the service says about its refusal, in words for people. */
export function messageOf(failure: unknown): string | undefined {
  const { data } = (failure ?? {}) as { data?: { Message?: unknown } | null };
  return typeof data?.Message === 'string' ? data.Message : undefined;
}
