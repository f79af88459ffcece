export * from './api';
export * from './selectors';
export { usersReducer } from './slice';
export type { CurrentUser, LinkedStaffMember, UserProfile } from './types';
