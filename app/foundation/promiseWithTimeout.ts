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

/** What the executor brings after the time-out is dropped. */
export function PromiseWithTimeout<Value>(
  executor: Executor<Value>,
  options: TimeoutOptions<Value> = {},
): Promise<Value> {
  const { timeoutInSeconds, onTimeout = rejectAsTimedOut } = options;
  if (timeoutInSeconds === undefined) return new Promise(executor);

  let timer: ReturnType<typeof setTimeout>;
  return new Promise<Value>((resolve, reject) => {
    timer = setTimeout(
      () => onTimeout(resolve, reject, { executor, options }),
      timeoutInSeconds * 1000,
    );
    executor(resolve, reject);
  }).finally(() => clearTimeout(timer));
}

function rejectAsTimedOut(_resolve: unknown, reject: (reason: Error) => void): void {
  reject(new Error('Promise timed out'));
}
