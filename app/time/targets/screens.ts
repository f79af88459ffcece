import { lazy } from 'app/session/navigation/screens';

export const HomeChangeStaffTarget = lazy(() => import('./ChangeStaffTarget'), 'ChangeStaffTarget');
