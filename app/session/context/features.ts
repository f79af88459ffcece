import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import { readAppIdentity } from 'app/platform/device/device';
import type { FeatureSwitch } from 'app/session/auth';
import { Api } from 'app/session/server';

export const fetchFeatures = (signal?: AbortSignal) => ({
  type: 'FETCH_FEATURES',
  payload: loadFeatures(signal),
  meta: { requestId: generateRequestId() },
});

async function loadFeatures(signal?: AbortSignal): Promise<FeatureSwitch[]> {
  const { version, platform } = readAppIdentity();
  const device = { buildNumber: version.split('.')[2], mobileOS: platform };
  const features = await Api._getJson<FeatureSwitch[]>('features', device, {
    signal,
    keepsGaps: false,
  });
  // Some of them protect patient data: the page of a proxy must not pass for "all off".
  if (!Array.isArray(features)) throw new Error('The service sent no feature switches');
  return features;
}

export const fetchFeaturesAsync =
  (signal?: AbortSignal): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    dispatch(fetchFeatures(signal));
