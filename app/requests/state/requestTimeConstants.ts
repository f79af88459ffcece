/** Where the time pickers begin when there is no time yet. */
export const DEFAULT_START_TIME = '7:00';
export const DEFAULT_END_TIME = '19:00';

/** How the service writes that a task has no usual time. It is never a time that somebody chose. */
export const NULL_REQUEST_TIME = '00:03';
