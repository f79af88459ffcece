import { environmentIsDev } from './config';

enum ProfilingEventType {
  Start = 0,
  Stop = 1,
  Raw = 2,
}

type Mark = { type: ProfilingEventType.Start | ProfilingEventType.Stop; time: number };
type Raw = { type: ProfilingEventType.Raw; ms: number; count: number };

export interface ProfilingReport {
  tag: string;
  ms: number;
  count: number;
}

/** Times and counts the work of the schedule lists, in development only. */
class ProfilingDataCollector {
  timings = new Map<string, (Mark | Raw)[]>();

  start = (tag: string) => this.add(tag, { type: ProfilingEventType.Start, time: Date.now() });

  stop = (tag: string) => this.add(tag, { type: ProfilingEventType.Stop, time: Date.now() });

  addCount = (tag: string) => this.add(tag, { type: ProfilingEventType.Raw, ms: 0, count: 1 });

  /** For `onRender` of React's `Profiler`. */
  profileComponent = (tag: string, _phase: string, actualDuration: number) =>
    this.add(tag, { type: ProfilingEventType.Raw, ms: actualDuration, count: 1 });

  report = (tag: string): ProfilingReport | undefined =>
    environmentIsDev() ? this.sumUp(tag) : undefined;

  reportAll = (): ProfilingReport[] | undefined =>
    environmentIsDev() ? [...this.timings.keys()].map((tag) => this.sumUp(tag)) : undefined;

  clearTimers = (): void => this.timings.clear();

  private sumUp(tag: string): ProfilingReport {
    const events = this.timings.get(tag) ?? [];
    if (events.length === 0) console.warn('Timer does not exist');
    const raws = events.filter((event) => event.type === ProfilingEventType.Raw);
    const marks = events.filter((event) => event.type !== ProfilingEventType.Raw);
    return {
      tag,
      ms: sum(raws.map(({ ms }) => ms)) + timeBetween(marks, tag),
      count: sum(raws.map(({ count }) => count)) + marks.length,
    };
  }

  private add(tag: string, event: Mark | Raw): void {
    if (!environmentIsDev()) return;
    const events = this.timings.get(tag);
    if (events) events.push(event);
    else this.timings.set(tag, [event]);
  }
}

function timeBetween(marks: Mark[], tag: string): number {
  let total = 0;
  marks.forEach(({ type, time }, index) => {
    const previous = marks[index - 1];
    if (previous?.type === type) {
      console.warn(`Encountered two consecutive ${type} event types in ${tag}, discarding`);
      total = 0;
    } else if (previous && type === ProfilingEventType.Stop) {
      total += time - previous.time;
    }
  });
  return total;
}

function sum(numbers: number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}

export const profilingDataCollector = new ProfilingDataCollector();
