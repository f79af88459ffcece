import { propagation, ROOT_CONTEXT, trace } from '@opentelemetry/api';
import { OTLPTraceExporter } from '@opentelemetry/exporter-trace-otlp-proto';
import { AWSXRayPropagator } from '@opentelemetry/propagator-aws-xray';
import { resourceFromAttributes } from '@opentelemetry/resources';
import {
  BatchSpanProcessor,
  RandomIdGenerator,
  TraceIdRatioBasedSampler,
  TracerProvider,
} from '@opentelemetry/sdk-trace';
import { readAppIdentity, readPhoneKind } from 'app/platform/device/device';
import { DozaraConfig } from '../config';
import { applyCustomAttributesToSpan, ROOT_SPAN_NAME } from './spanAttributes';
import { traceRequests } from './traceRequests';
import type { RecordSpan, TelemetryOptions } from './types';

const USUAL_SAMPLE_RATIO = 0.1;
const MS_BETWEEN_EXPORTS = 5000;
const MOST_SPANS_PER_EXPORT = 50;

/** From here on every call to a server is traced too. Gives what records the app's own spans. */
export function startTracing({ applicationName, readOwner }: TelemetryOptions): RecordSpan {
  const provider = new TracerProvider({
    sampler: new TraceIdRatioBasedSampler(DozaraConfig.telemetrySampleRatio ?? USUAL_SAMPLE_RATIO),
    resource: resourceFromAttributes(getResourceAttributes()),
    idGenerator: new XRayIdGenerator(),
    spanProcessors: [
      new BatchSpanProcessor({
        exporter: new OTLPTraceExporter({ url: DozaraConfig.openTelemetryUrl }),
        scheduledDelayMillis: MS_BETWEEN_EXPORTS,
        maxExportBatchSize: MOST_SPANS_PER_EXPORT,
      }),
    ],
  });
  trace.setGlobalTracerProvider(provider);
  propagation.setGlobalPropagator(new AWSXRayPropagator());

  const tracer = trace.getTracer(applicationName);
  traceRequests(tracer, readOwner);

  return function recordSpan({ name, options, startTime, owner }, endTime) {
    const root = tracer.startSpan(ROOT_SPAN_NAME, { root: true, startTime });
    const span = tracer.startSpan(
      name,
      { ...options, startTime },
      trace.setSpan(ROOT_CONTEXT, root),
    );
    applyCustomAttributesToSpan(span, owner);
    span.end(endTime);
    root.end(endTime);
  };
}

function getResourceAttributes() {
  const { version, platform } = readAppIdentity();
  const { osRelease, model } = readPhoneKind();
  const isAndroid = platform === 'android';
  return {
    'service.name': 'Dozara.Mobile',
    'dozara.mobile.version': version,
    'os.name': isAndroid ? 'Android' : 'iOS',
    'os.version': osRelease,
    ...(isAndroid && {
      'os.type': 'linux',
      'device.model.name': model,
      'device.model.identifier': model,
    }),
  };
}

/** The collector refuses traces whose ids don't begin with the time in seconds. */
class XRayIdGenerator extends RandomIdGenerator {
  override generateTraceId(): string {
    const seconds = Math.floor(Date.now() / 1000).toString(16);
    return seconds + this.generateSpanId() + this.generateSpanId().slice(seconds.length);
  }
}
