export { DozaraTelemetry, type TelemetrySpan } from './DozaraTelemetry';
export { telemetrySpans } from './telemetrySpans';
