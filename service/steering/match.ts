import type { RecordedCall } from '../web/callLog.ts';

/** Which calls are meant. What is left out fits every call; the steering itself is never meant. */
export type Match = {
  method?: string;
  /** As in the list of calls, such as "user/pin" or "identity/token"; letter case and a leading slash do not count, and "*" stands for a key, or at the end for any rest. */
  path?: string;
  query?: Record<string, string>;
  /** Members that the body must have. */
  body?: Record<string, unknown>;
};

export function isMeant(match: Match, call: RecordedCall) {
  return (
    (match.method === undefined || match.method.toUpperCase() === call.method) &&
    (match.path === undefined || fitsPath(match.path, call.path)) &&
    hasMembers(match.query, call.query) &&
    hasMembers(match.body, call.body)
  );
}

function fitsPath(pattern: string, path: string) {
  const [, wanted = '', rest] = pattern.match(/^\/?(.*?)(\*?)$/) ?? [];
  const keys = wanted.split('*').map(RegExp.escape).join('[^/]+');
  return new RegExp(`^${keys}${rest ? '' : '$'}`, 'i').test(path);
}

function hasMembers(wanted: Record<string, unknown> = {}, found: unknown) {
  const record = (found ?? {}) as Record<string, unknown>;
  return Object.entries(wanted).every(([name, value]) => record[name] === value);
}
