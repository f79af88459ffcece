/** All that a phone tells about a failed call is a text. iPhones have one for refused and for broken connections. */
const REFUSED_CERTIFICATE =
  /certif|trust anchor|certpath|chain validation|\bssl\b|\btls\b|pin verification/i;
/** Android names "ssl" also when a connection merely broke. */
const BROKEN_CONNECTION = /i\/o error|connection (closed|reset)|timed out/i;

const TIMEOUT_MS = 10_000;

export const SSLPinningStatus = {
  /**
   * False: whoever answers at the address can't prove to be the service. The phone itself then refuses
   * every call; this only tells that refusal from a lost connection.
   */
  getSSLPinningStatus(address: string): Promise<boolean> {
    return new Promise((answer) => {
      const request = new XMLHttpRequest();
      request.onload = () => answer(true);
      request.onerror = () => answer(!isRefusal(request.responseText));
      request.ontimeout = () => answer(true);
      request.open('HEAD', address);
      request.timeout = TIMEOUT_MS;
      request.send();
    });
  },
};

const isRefusal = (reason: string) =>
  REFUSED_CERTIFICATE.test(reason) && !BROKEN_CONNECTION.test(reason);
