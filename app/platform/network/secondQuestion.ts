/** Null while not known yet. */
export interface NetworkState {
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
}

const LONGEST_DOUBT_MS = 5000;

/**
 * A phone that comes back after a while may lose the first answer, though the connection is good. So a service that
 * doesn't answer is asked once more before anybody hears of it. A phone without a network is told at once.
 */
export function tellOnceSure(tell: (state: NetworkState) => void, askAgain: () => void) {
  let lastAnswer: boolean | null = null;
  let doubt: ReturnType<typeof setTimeout> | undefined;

  function stop() {
    clearTimeout(doubt);
    doubt = undefined;
  }

  function pass(state: NetworkState) {
    stop();
    lastAnswer = state.isInternetReachable ?? lastAnswer;
    tell(state);
  }

  function hear(state: NetworkState) {
    const { isConnected, isInternetReachable } = state;
    if (isConnected === false) return pass(state);
    if (doubt) {
      const isStillAsking = isInternetReachable === null;
      return isStillAsking ? undefined : pass(state);
    }
    if (isInternetReachable !== false || lastAnswer === false) return pass(state);
    doubt = setTimeout(pass, LONGEST_DOUBT_MS, state);
    askAgain();
  }

  return { hear, stop };
}
