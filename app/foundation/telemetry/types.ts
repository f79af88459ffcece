import type { SpanOptions } from '@opentelemetry/api';

/** Whose time it is: keys alone, never a name or an address. */
export interface SpanOwner {
  userKey?: string;
  companyKey?: string;
}

export interface TelemetryOptions {
  applicationName: string;
  readOwner: () => SpanOwner;
}

export interface TelemetrySpan {
  name: string;
  options?: SpanOptions;
  startTime: number;
  owner: SpanOwner;
}

export type RecordSpan = (span: TelemetrySpan, endTime: number) => void;
