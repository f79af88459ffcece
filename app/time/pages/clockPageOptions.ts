import { wideTitleOptions } from 'app/session/navigation';

/** The header of the time clock's pages. A page that has something to do first takes "Back" for itself. */
export const clockPageOptions = (title = 'Time Clock') => wideTitleOptions(title, { size: 'sm' });
