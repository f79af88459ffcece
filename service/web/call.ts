import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';
import { type Form, readForm } from './form.ts';
import { readSpans } from './spans.ts';

/** One request as it came in, its body read whole. */
export type Call = {
  method: string;
  /** As the app writes it: calls of the JSON interface without "api/", all without a leading slash. */
  path: string;
  area: 'api' | 'identity' | 'site' | 'portal' | 'steer' | 'other';
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  body: Buffer;
  form?: Form;
};

const AREAS = new Set(['api', 'identity', 'site', 'portal', 'steer']);

export async function readCall(request: IncomingMessage): Promise<Call> {
  const url = new URL(request.url ?? '/', 'http://localhost');
  const whole = decodeURIComponent(url.pathname).replace(/^\/+/, '');
  const first = whole.split('/', 1)[0] ?? '';
  const body = await readBody(request);
  const area = AREAS.has(first) ? (first as Call['area']) : 'other';
  return {
    method: request.method ?? 'GET',
    path: area === 'api' ? whole.slice('api/'.length) : whole,
    area,
    query: url.searchParams,
    headers: request.headers,
    body,
    form: await readForm(request.headers['content-type'] ?? '', body),
  };
}

async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks);
}

/** JSON and form bodies as records, traces as their spans; files and anything else by their length, so that they do not fill the list of calls. */
export function parsedBody(call: Call): unknown {
  if (call.body.length === 0) return undefined;
  const type = call.headers['content-type'] ?? '';
  if (call.form) {
    const files = call.form.files.map(({ name, type, content }) => ({
      name,
      type,
      bytes: content.length,
    }));
    return { ...call.form.fields, files };
  }
  if (type.includes('application/x-www-form-urlencoded')) {
    return Object.fromEntries(new URLSearchParams(call.body.toString()));
  }
  if (type.includes('json')) {
    try {
      return JSON.parse(call.body.toString());
    } catch {
      return call.body.toString();
    }
  }
  if (type.includes('x-protobuf')) return readSpans(call.body);
  return { contentType: type, bytes: call.body.length };
}
