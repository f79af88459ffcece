import { useDeferredValue } from 'react';

/** False while a page opens: what nobody sees at once doesn't hold up its first frame. */
export const useIsDrawn = (): boolean => useDeferredValue(true, false);
