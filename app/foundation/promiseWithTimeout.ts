type Executor<Value> = (
  resolve: (value: Value) => void,
  reject: (reason?: unknown) => void,
) => void;

interface TimeoutOptions<Value> {
  timeoutInSeconds?: number;
  onTimeout?: (
    resolve: (value: Value) => void,
    reject: (reason?: unknown) => void,
    context: { executor: Executor<Value>; options: TimeoutOptions<Value> },
  ) => void;
}

/**
 * A timer that comes so much too late has slept with the phone. So has what was to come in time: it's heard now, but
 * maybe not before the timer.
 */
const SLEPT_MS = 5000;
const TIME_TO_HEAR_MS = 2000;

/** What the executor brings after the time-out is dropped. */
export function PromiseWithTimeout<Value>(
  executor: Executor<Value>,
  options: TimeoutOptions<Value> = {},
): Promise<Value> {
  const { timeoutInSeconds, onTimeout = rejectAsTimedOut } = options;
  if (timeoutInSeconds === undefined) return new Promise(executor);

  let timer: ReturnType<typeof setTimeout>;
  return new Promise<Value>((resolve, reject) => {
    const dueAt = Date.now() + timeoutInSeconds * 1000;
    const end = () => onTimeout(resolve, reject, { executor, options });
    timer = setTimeout(function endUnlessJustAwake() {
      if (Date.now() - dueAt < SLEPT_MS) end();
      else timer = setTimeout(end, TIME_TO_HEAR_MS);
    }, timeoutInSeconds * 1000);
    executor(resolve, reject);
  }).finally(() => clearTimeout(timer));
}

function rejectAsTimedOut(_resolve: unknown, reject: (reason: Error) => void): void {
  reject(new Error('Promise timed out'));
}
