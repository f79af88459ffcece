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

/** What the service says about its refusal. The body can still be read afterwards. */
export async function messageOf(failure: unknown): Promise<string | undefined> {
  const { data } = (failure ?? {}) as { data?: unknown };
  const body = isServerResponse(failure)
    ? await failure
        .clone()
        .json()
        .catch(() => undefined)
    : data;
  const { Message } = (body ?? {}) as { Message?: unknown };
  return typeof Message === 'string' ? Message : undefined;
}
