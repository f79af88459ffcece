import { createContext } from 'react';

/** What a header says below every title that has no line of its own there. */
export const LineBelowTitle = createContext<string | undefined>(undefined);
