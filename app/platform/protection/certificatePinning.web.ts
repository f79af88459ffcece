import { steered } from '../twin';

/** A browser shows a page of its own for a certificate that it doesn't trust. */
export const SSLPinningStatus = {
  getSSLPinningStatus: async (_address: string): Promise<boolean> =>
    steered('certificatePinning', { isValid: true }).isValid,
};
