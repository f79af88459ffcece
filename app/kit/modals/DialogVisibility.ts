import { createContext } from 'react';

/**
 * A phone draws its windows above everything else: also above the app's cover, and above the screen that
 * asks for the PIN. A concealed dialog keeps what was typed; a closed one leaves the keyboard to others.
 */
export const DialogVisibility = createContext<'shown' | 'concealed' | 'closed'>('shown');
