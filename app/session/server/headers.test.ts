/*
 * Checks the order in which `getMdmKey` decides: the feature switch first, then the configuration
 * of the device, and the key of the build only where there is no configuration.
 */
import { FeatureKey } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { getMdmKey } from './headers';

jest.mock('app/foundation/config', () => {
  const config = jest.requireActual('app/foundation/config');
  return {
    ...config,
    DozaraConfig: { ...config.DozaraConfig, mdmKey: 'key of the build' },
    // Makes the fallback to the key of the build reachable. The row with `{}` relies on this: an
    // empty configuration still counts as one, so the result is undefined and not the key of the
    // build.
    environmentIsDev: () => true,
  };
});

test.each([
  { name: 'from the device', managed: { dozaraMdmKey: 'managed' }, key: 'managed' },
  { name: 'of a development build elsewhere', managed: undefined, key: 'key of the build' },
  { name: 'missing on a managed device', managed: {}, key: undefined },
  { name: 'while it is switched off', managed: { dozaraMdmKey: 'managed' }, isOff: true },
])('the key of the device management $name', async ({ managed, isOff, key }) => {
  const { store } = configureStore();
  const features = [{ FeatureKey: FeatureKey.MobileDeviceManagement, IsEnabled: !isOff }];
  store.dispatch({ type: 'FETCH_FEATURES_PENDING', meta: { requestId: 1 } });
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 1 } });
  globalThis.dozaraTwins = { answers: { managedConfiguration: managed } };

  expect(await getMdmKey(store.getState())).toBe(key);
});
