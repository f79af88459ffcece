export * from './api';
export * from './selectors';
export { type UsersState, usersReducer } from './slice';
export type { CurrentUser, LinkedStaffMember, MobileUserInfo, UserProfile } from './types';
