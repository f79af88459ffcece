export { DozaraTelemetry } from './DozaraTelemetry';
export { telemetrySpans } from './telemetrySpans';
