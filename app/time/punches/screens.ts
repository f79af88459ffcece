import { lazy } from 'app/session/navigation/screens';

export const ManageTimePunches = lazy(
  () => import('./list/ManageTimePunches'),
  'ManageTimePunches',
);
export const EditTimePunch = lazy(() => import('./editor/EditTimePunch'), 'EditTimePunch');
export const SelectTask = lazy(() => import('./editor/SelectTask'), 'SelectTask');
export const SelectReasonCode = lazy(() => import('./editor/SelectReasonCode'), 'SelectReasonCode');
