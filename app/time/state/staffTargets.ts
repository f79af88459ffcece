import type { RootState } from 'app/foundation/state';

declare module 'app/foundation/state' {
  interface RootState {
    staffTargets: ReturnType<typeof staffTargetsReducer>;
  }
}

interface StaffTargetsState {
  /** Undefined until the phone's storage has answered, null when nobody ever chose one. */
  selectedStaffTargetKey?: number | null;
}

type StaffTargetsAction = {
  type: 'SET_SELECTED_STAFF_TARGET_KEY';
  payload: number | null;
};

export function staffTargetsReducer(
  state: StaffTargetsState = {},
  { type, payload }: StaffTargetsAction,
): StaffTargetsState {
  return type === 'SET_SELECTED_STAFF_TARGET_KEY' ? { selectedStaffTargetKey: payload } : state;
}

export const setSelectedStaffTargetKey = (payload: number | null): StaffTargetsAction => ({
  type: 'SET_SELECTED_STAFF_TARGET_KEY',
  payload,
});

export const getSelectedStaffTargetKey = (state: RootState) =>
  state.staffTargets.selectedStaffTargetKey;
