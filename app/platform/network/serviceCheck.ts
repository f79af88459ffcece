export interface ServiceCheck {
  url: string;
  secondsBetweenChecksWhileUnreachable: number;
  secondsBetweenChecksWhileReachable: number;
  timeoutInSeconds: number;
}

/** A service that is down has thousands of phones before it: all are back within seconds, each with its questions. */
const QUICK_CHECKS = 6;
const LATER_TIMES = 3;

/** Whose own connection is bad waits for half a minute at most, and never after a change of network. */
const pauseAfter = (failures: number) =>
  failures <= QUICK_CHECKS ? 1 : LATER_TIMES * (1 + Math.random());

/**
 * Asks from time to time whether the service answers. A phone that comes back after a while may lose the first
 * answer though the connection is good, so a silence is only told after a second question.
 */
export function createServiceCheck(check: ServiceCheck, tell: (isReachable: boolean) => void) {
  const { url, secondsBetweenChecksWhileUnreachable, secondsBetweenChecksWhileReachable } = check;
  let round = 0;
  let failures = 0;
  let next: ReturnType<typeof setTimeout> | undefined;
  let call: AbortController | undefined;

  function stop() {
    round += 1;
    clearTimeout(next);
    call?.abort();
  }

  async function askNow() {
    stop();
    const current = round;
    let isReachable = await isAnswered(check.timeoutInSeconds);
    if (!isReachable && failures === 0 && current === round) {
      isReachable = await isAnswered(secondsBetweenChecksWhileUnreachable);
    }
    if (current !== round) return;
    failures = isReachable ? 0 : failures + 1;
    const seconds = isReachable
      ? secondsBetweenChecksWhileReachable
      : secondsBetweenChecksWhileUnreachable * pauseAfter(failures);
    next = setTimeout(askNow, seconds * 1000);
    tell(isReachable);
  }

  async function isAnswered(seconds: number): Promise<boolean> {
    const question = new AbortController();
    call = question;
    const timeout = setTimeout(() => question.abort(), seconds * 1000);
    try {
      const { status } = await fetch(url, { cache: 'no-cache', signal: question.signal });
      return status === 200;
    } catch {
      return false;
    } finally {
      clearTimeout(timeout);
    }
  }

  return { askNow, stop };
}
