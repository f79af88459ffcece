import {
  propagation,
  ROOT_CONTEXT,
  type Span,
  SpanKind,
  SpanStatusCode,
  type Tracer,
  trace,
} from '@opentelemetry/api';
import { DozaraConfig, environmentIsDev } from '../config';
import { applyCustomAttributesToSpan, ROOT_SPAN_NAME } from './spanAttributes';
import type { SpanOwner } from './types';

/** Sent all the time, or by the tools of development: in lower case. */
const UNTRACED = ['symbolicate', 'appinfo/ping'];

/** Gives every request a span of its own, for as long as the app runs. */
export function traceRequests(tracer: Tracer, readOwner: () => SpanOwner): void {
  const send = globalThis.fetch;

  async function tracedFetch(input: RequestInfo | URL, init?: RequestInit): Promise<Response> {
    const request = typeof input === 'object' && 'url' in input ? input : undefined;
    const address = request?.url ?? String(input);
    if (!isTraced(address)) return send(input, init);

    const method = init?.method ?? request?.method ?? 'GET';
    const span = tracer.startSpan(nameOf(method, address), {
      kind: SpanKind.CLIENT,
      attributes: { component: 'fetch', 'http.method': method, 'http.url': withoutQuery(address) },
    });
    const headers = new Headers(init?.headers ?? request?.headers);
    if (address.startsWith(DozaraConfig.apiCoreUrl)) addTraceHeader(span, headers);
    try {
      const response = await send(input, { ...init, headers });
      if (response.status > 299) span.setStatus({ code: SpanStatusCode.ERROR });
      return response;
    } catch (error) {
      span.setStatus({ code: SpanStatusCode.ERROR });
      throw error;
    } finally {
      applyCustomAttributesToSpan(span, readOwner());
      span.end();
    }
  }

  // The exporter looks here for the way past the tracing of its own requests.
  globalThis.fetch = Object.assign(tracedFetch, { __original: send });
}

/** Only what goes to a server: the address of a file can hold its name or the file itself. */
function isTraced(address: string): boolean {
  const known = address.toLowerCase();
  return (
    /^https?:/.test(known) &&
    !known.startsWith(DozaraConfig.openTelemetryUrl.toLowerCase()) &&
    !UNTRACED.some((part) => known.includes(part))
  );
}

/** Queries and fragments can hold names, search texts and tokens. */
const withoutQuery = (address: string) => address.split(/[?#]/, 1)[0];

const nameOf = (method: string, address: string) =>
  environmentIsDev() ? `${method} ${withoutQuery(address)}` : ROOT_SPAN_NAME;

function addTraceHeader(span: Span, headers: Headers): void {
  propagation.inject(trace.setSpan(ROOT_CONTEXT, span), headers, {
    set: (carrier, name, value) => carrier.set(name, value),
  });
}
