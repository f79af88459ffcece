import { type Call, parsedBody } from './call.ts';

/** What the service was asked. `status` is absent while the answer is out, and when none was given. */
export type RecordedCall = {
  method: string;
  path: string;
  query: Record<string, string>;
  /** All headers by their lower-case names; a bearer token shows as its last characters. */
  headers: Record<string, string>;
  body?: unknown;
  status?: number;
};

const TOKEN_CHARACTERS_SHOWN = 8;

export function record(call: Call): RecordedCall {
  return {
    method: call.method,
    path: call.path,
    query: Object.fromEntries(call.query),
    headers: Object.fromEntries(
      Object.entries(call.headers).map(([name, value]) => [name, shown(name, String(value))]),
    ),
    body: parsedBody(call),
  };
}

const shown = (name: string, value: string) =>
  name === 'authorization' && value.startsWith('Bearer ')
    ? `Bearer …${value.slice(-TOKEN_CHARACTERS_SHOWN)}`
    : value;
