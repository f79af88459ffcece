import type { UnknownAction } from '@reduxjs/toolkit';
import type { ProfilingReport } from 'app/foundation/profiling';
import { PromiseStateType } from 'app/foundation/sharedTypes';

declare module 'app/foundation/state' {
  interface RootState {
    appInfo: AppInfoState;
  }
}

/** The service's word on the installed version. */
export interface AppInfo {
  IsUpToDate?: boolean;
  CurrentVersionSkipAllowance?: number;
}

interface AppInfoState {
  /** Null while the version request runs. */
  appInfo?: AppInfo | null;
  fetchAppInfoState: PromiseStateType;
  fetchAppInfoRequestId: number;
  /** How many update prompts were answered since the version was last found current. */
  skipCount: number;
  fetchAppUpdateSkipCountState: PromiseStateType;
  setAppUpdateSkipCountState: PromiseStateType;
  disableAppUpdatePrompts: boolean;
  fetchDisableAppUpdatePromptsState: PromiseStateType;
  setDisableAppUpdatePromptsState: PromiseStateType;
  /** As a developer last took it down. */
  profilerData?: ProfilingReport[];
}

const initialState: AppInfoState = {
  fetchAppInfoState: PromiseStateType.Inactive,
  fetchAppInfoRequestId: 0,
  skipCount: 0,
  fetchAppUpdateSkipCountState: PromiseStateType.Inactive,
  setAppUpdateSkipCountState: PromiseStateType.Inactive,
  disableAppUpdatePrompts: false,
  fetchDisableAppUpdatePromptsState: PromiseStateType.Inactive,
  setDisableAppUpdatePromptsState: PromiseStateType.Inactive,
};

/** Reading or writing a value on the device: where its status and the value itself go. */
const DEVICE_ACTIONS = {
  FETCH_APP_UPDATE_SKIP_COUNT: ['fetchAppUpdateSkipCountState', 'skipCount'],
  SET_APP_UPDATE_SKIP_COUNT: ['setAppUpdateSkipCountState', 'skipCount'],
  FETCH_DISABLE_APP_UPDATE_PROMPTS: [
    'fetchDisableAppUpdatePromptsState',
    'disableAppUpdatePrompts',
  ],
  SET_DISABLE_APP_UPDATE_PROMPTS: ['setDisableAppUpdatePromptsState', 'disableAppUpdatePrompts'],
} as const;

const OUTCOMES = {
  _PENDING: PromiseStateType.Pending,
  _FULFILLED: PromiseStateType.Fulfilled,
  _REJECTED: PromiseStateType.Rejected,
} as const;

export function appInfoReducer(state = initialState, action: UnknownAction): AppInfoState {
  if (action.type === 'SET_PROFILER_DATA') {
    return { ...state, profilerData: action.payload as AppInfoState['profilerData'] };
  }
  const [, name, outcome] = /^(.+)(_PENDING|_FULFILLED|_REJECTED)$/.exec(action.type) ?? [];
  if (!name || !outcome) return state;
  const status = OUTCOMES[outcome as keyof typeof OUTCOMES];

  if (name === 'FETCH_APP_INFO') return reduceVersionRequest(state, action, status);
  if (!(name in DEVICE_ACTIONS)) return state;

  const [statusField, valueField] = DEVICE_ACTIONS[name as keyof typeof DEVICE_ACTIONS];
  const value =
    status === PromiseStateType.Fulfilled ? { [valueField]: action.payload } : undefined;
  return { ...state, [statusField]: status, ...value };
}

function reduceVersionRequest(
  state: AppInfoState,
  action: UnknownAction,
  fetchAppInfoState: PromiseStateType,
): AppInfoState {
  const requestId = (action.meta as { requestId: number }).requestId;
  if (fetchAppInfoState === PromiseStateType.Pending) {
    return { ...state, fetchAppInfoState, fetchAppInfoRequestId: requestId, appInfo: null };
  }
  if (requestId !== state.fetchAppInfoRequestId) return state;
  return fetchAppInfoState === PromiseStateType.Fulfilled
    ? { ...state, fetchAppInfoState, appInfo: action.payload as AppInfo | null }
    : { ...state, fetchAppInfoState };
}
