import type { Middleware, UnknownAction } from '@reduxjs/toolkit';

/** An action whose payload is still on its way, such as a server call. */
interface PromiseAction<Value, Meta = unknown> {
  type: string;
  payload: Promise<Value>;
  meta?: Meta;
}

export interface SettledAction<Value, Meta = unknown> {
  value: Value;
  action: { type: string; payload: Value; meta?: Meta };
}

function isPromiseAction(action: unknown): action is PromiseAction<unknown> {
  const payload = (action as Partial<PromiseAction<unknown>> | null)?.payload;
  return typeof payload?.then === 'function';
}

/**
 * Replaces such an action by its type followed by _PENDING, and then _FULFILLED or _REJECTED.
 * The promise that `dispatch` returns rejects with the very reason of the failure: a caller that
 * doesn't catch it leaves the failure to the app's handler of unhandled rejections, once.
 */
export const promiseMiddleware: Middleware = (store) => (next) => (action) => {
  if (!isPromiseAction(action)) return next(action);

  const { type, payload, meta } = action;
  const dispatchOutcome = (outcome: UnknownAction) =>
    store.dispatch(meta === undefined ? outcome : { ...outcome, meta });

  dispatchOutcome({ type: `${type}_PENDING` });
  return payload.then(
    (value) => ({ value, action: dispatchOutcome({ type: `${type}_FULFILLED`, payload: value }) }),
    (reason) => {
      dispatchOutcome({ type: `${type}_REJECTED`, payload: reason, error: true });
      throw reason;
    },
  );
};
