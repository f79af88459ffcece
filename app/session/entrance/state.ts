import type { RootState } from 'app/foundation/state';

type Look = (state: RootState) => boolean;

const looks: Look[] = [];

/** For features: whether somebody has written what the service doesn't have yet. Signing out throws it away. */
export const askBeforeSigningOutIf = (hasUnsent: Look) => void looks.push(hasUnsent);

export const hasAnythingUnsent: Look = (state) => looks.some((hasUnsent) => hasUnsent(state));
