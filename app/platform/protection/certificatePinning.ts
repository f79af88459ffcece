/** All that a phone tells about a failed call is a text. */
const REFUSED_CERTIFICATE = /certif|trust anchor|certpath|\bssl\b|\btls\b|pin verification/i;

export const SSLPinningStatus = {
  /**
   * False: whoever answers at the address can't prove to be the service. The phone itself then refuses
   * every call; this only tells that refusal from a lost connection.
   */
  getSSLPinningStatus(address: string): Promise<boolean> {
    return new Promise((answer) => {
      const request = new XMLHttpRequest();
      request.onload = () => answer(true);
      request.onerror = () => answer(!REFUSED_CERTIFICATE.test(request.responseText));
      request.open('HEAD', address);
      request.send();
    });
  },
};
