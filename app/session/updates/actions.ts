import {
  APP_UPDATE_SKIP_COUNT_STORAGE_KEY,
  DISABLE_APP_UPDATE_PROMPTS_KEY,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import type { ProfilingReport } from 'app/foundation/profiling';
import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import { Api } from 'app/session/server';
import type { AppInfo } from './slice';

export const fetchAppInfo = (AppVersion: string) => ({
  type: 'FETCH_APP_INFO',
  payload: Api._getJson<AppInfo>('appInfo/version', { AppVersion }),
  meta: { requestId: generateRequestId() },
});

export const fetchAppUpdateSkipCount = () => ({
  type: 'FETCH_APP_UPDATE_SKIP_COUNT',
  payload: retrieveDataInLocalStorage(APP_UPDATE_SKIP_COUNT_STORAGE_KEY).then(
    (count) => Number(count) || 0,
  ),
});

export const setAppUpdateSkipCount = (count: number) => ({
  type: 'SET_APP_UPDATE_SKIP_COUNT',
  payload: storeDataInLocalStorage(APP_UPDATE_SKIP_COUNT_STORAGE_KEY, String(count)).then(
    () => count,
  ),
});

export const incrementAppUpdateSkipCount =
  (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
    await dispatch(fetchAppUpdateSkipCount());
    return dispatch(setAppUpdateSkipCount(getState().appInfo.skipCount + 1));
  };

export const fetchDisableAppUpdatePrompts = () => ({
  type: 'FETCH_DISABLE_APP_UPDATE_PROMPTS',
  payload: retrieveDataInLocalStorage(DISABLE_APP_UPDATE_PROMPTS_KEY).then(
    (stored) => stored === 'true',
  ),
});

const setDisableAppUpdatePrompts = (isDisabled: boolean) => ({
  type: 'SET_DISABLE_APP_UPDATE_PROMPTS',
  payload: storeDataInLocalStorage(DISABLE_APP_UPDATE_PROMPTS_KEY, String(isDisabled)).then(
    () => isDisabled,
  ),
});

export const toggleUpdatePrompts = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  await dispatch(fetchDisableAppUpdatePrompts());
  return dispatch(setDisableAppUpdatePrompts(!getState().appInfo.disableAppUpdatePrompts));
};

export const setProfilerData = (data: ProfilingReport[] | undefined) => ({
  type: 'SET_PROFILER_DATA',
  payload: data,
});
