import { askWithoutGivingUp } from 'app/foundation/patience';
import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import { readAppIdentity } from 'app/platform/device/device';
import type { FeatureSwitch } from 'app/session/auth';
import { Api } from 'app/session/server';

export const fetchFeatures = ({ isWayIn = false } = {}) => ({
  type: 'FETCH_FEATURES',
  payload: isWayIn ? askWithoutGivingUp(loadFeatures) : loadFeatures(),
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

/** `isWayIn`: the whole app waits for them. */
export const fetchFeaturesAsync =
  (options?: { isWayIn: boolean }): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    dispatch(fetchFeatures(options));
