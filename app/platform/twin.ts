// The browser has no fingerprint sensor, no push service, no call button. Each device capability has
// a stand-in there which notes what it was asked and answers as a test or a developer told it to:
//   window.dozaraTwins.answers.biometrics = { sensor: 'face' }
type TwinCall = { capability: string; operation: string; detail?: unknown };
type Twins = { calls: TwinCall[]; answers: Record<string, unknown> };

const MOST_CALLS_KEPT = 500;

declare global {
  var dozaraTwins: Partial<Twins> | undefined;
}

function twins(): Twins {
  globalThis.dozaraTwins ??= {};
  globalThis.dozaraTwins.calls ??= [];
  globalThis.dozaraTwins.answers ??= {};
  return globalThis.dozaraTwins as Twins;
}

export function recordCall(capability: string, operation: string, detail?: unknown): void {
  const { calls } = twins();
  calls.push({ capability, operation, detail });
  if (calls.length > MOST_CALLS_KEPT) calls.shift();
}

export function steered<T>(capability: string, fallback: T): T {
  const { answers } = twins();
  return capability in answers ? (answers[capability] as T) : fallback;
}
