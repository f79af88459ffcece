import { lazy } from 'app/session/navigation/screens';

export const ManageTimePunches = lazy(
  () => import('./list/ManageTimePunches'),
  'ManageTimePunches',
);
export const EditTimePunch = lazy(() => import('./editor/EditTimePunch'), 'EditTimePunch');
