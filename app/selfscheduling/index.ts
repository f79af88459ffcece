export * from './api';
export { OpenSchedulingReminder } from './periods/OpenSchedulingReminder';
export { openSelfSchedulingPeriod } from './periods/openPeriod';
export { SelfScheduling } from './periods/SelfScheduling';
