import type { SpanOptions } from '@opentelemetry/api';
import { Log } from '../log';
import type { RecordSpan, SpanOwner, TelemetryOptions, TelemetrySpan } from './types';

const LOG_OPTIONS = { logTag: 'Telemetry' };

/**
 * Measures how long the app takes, once somebody has switched that on. The tracing library is only
 * loaded then; what is measured meanwhile, such as the start itself, is recorded as soon as it is there.
 */
export class DozaraTelemetry {
  private static readonly instance = new DozaraTelemetry();

  static getInstance = () => DozaraTelemetry.instance;
  static startSpan = (name: string, options?: SpanOptions) =>
    DozaraTelemetry.instance.startSpan(name, options);
  static endSpan = (span?: TelemetrySpan | string) => DozaraTelemetry.instance.endSpan(span);

  isInitialized = false;
  /** In the order of their start. */
  activeSpans: TelemetrySpan[] = [];
  private readOwner: () => SpanOwner = () => ({});
  private recording?: Promise<RecordSpan>;

  /** Gives nothing when there was nothing left to set up. */
  async init(options: TelemetryOptions): Promise<DozaraTelemetry | undefined> {
    Log.info('Init', LOG_OPTIONS);
    if (this.recording) {
      Log.info('Already init()ed.', LOG_OPTIONS);
      return undefined;
    }
    if (!options.applicationName) {
      Log.info('applicationName name is required.', LOG_OPTIONS);
      return undefined;
    }
    this.readOwner = options.readOwner;
    this.recording = import('./tracing').then(({ startTracing }) => startTracing(options));
    try {
      await this.recording;
    } catch (error) {
      this.recording = undefined;
      this.activeSpans = [];
      throw error;
    }
    this.isInitialized = true;
    return this;
  }

  startSpan(name: string, options?: SpanOptions): TelemetrySpan | undefined {
    if (!this.recording) {
      Log.debug('Telemetry is not initialized, skipping', LOG_OPTIONS);
      return undefined;
    }
    const span = { name, options, startTime: Date.now(), owner: this.readOwner() };
    this.activeSpans.push(span);
    return span;
  }

  /** A name ends the oldest span of that name. */
  endSpan(spanOrName?: TelemetrySpan | string): void {
    const ended = this.activeSpans.find((span) => span === spanOrName || span.name === spanOrName);
    if (!ended) return;
    this.activeSpans = this.activeSpans.filter((span) => span !== ended);
    const endTime = Date.now();
    // Whoever called `init` is told when tracing can't be loaded.
    this.recording?.then((record) => record(ended, endTime)).catch(() => {});
  }
}
