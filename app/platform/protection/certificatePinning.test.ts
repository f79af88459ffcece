// With its ending: the browser has a stand-in under the same name.
import { SSLPinningStatus } from './certificatePinning.ts';

/** A phone puts the reason of a failed call where the answer would be. */
function failWith(reason: string) {
  jest.spyOn(XMLHttpRequest.prototype, 'responseText', 'get').mockReturnValue(reason);
  jest.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
    this.onerror?.(new ProgressEvent('error'));
  });
}

test.each([
  [false, 'java.security.cert.CertificateException: Pin verification failed'],
  [
    false,
    'java.security.cert.CertPathValidatorException: Trust anchor for certification path not found.',
  ],
  [false, 'The certificate for this server is invalid.'],
  [false, 'An SSL error has occurred and a secure connection to the server cannot be made.'],
  [false, 'Chain validation failed'],
  [true, 'SSL handshake aborted: ssl=0x7b: I/O error during system call, Connection reset by peer'],
  [true, 'SSL handshake timed out'],
  [true, 'Unable to resolve host "api.example.org": No address associated with hostname'],
  [true, 'The Internet connection appears to be offline.'],
])('answers %s for "%s"', async (isValid, reason) => {
  failWith(reason);
  expect(await SSLPinningStatus.getSSLPinningStatus('https://api.example.org/')).toBe(isValid);
});
