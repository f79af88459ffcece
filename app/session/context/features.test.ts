import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { answerCalls, json } from 'app/session/testSupport';
import { fetchFeaturesAsync } from './features';

test('only the latest list of feature switches counts, whichever comes first', async () => {
  const { store } = configureStore();
  const answers: ((response: Response) => void)[] = [];
  answerCalls({ 'GET /features': () => new Promise((resolve) => answers.push(resolve)) });
  const switches = (IsEnabled: boolean) =>
    json([
      { FeatureKey: FeatureKey.MobileOtel, IsEnabled },
      { FeatureKey: FeatureKey.MobileOtel, IsEnabled: !IsEnabled },
    ]);

  const older = store.dispatch(fetchFeaturesAsync());
  const newer = store.dispatch(fetchFeaturesAsync());
  await new Promise((resolve) => setTimeout(resolve, 0));
  answers[1]?.(switches(true));
  await newer;
  answers[0]?.(switches(false));
  await older;

  expect(isFeatureEnabled(store.getState(), FeatureKey.MobileOtel)).toBe(true);
  expect(isFeatureEnabled(store.getState(), FeatureKey.CustomerPortalLink)).toBe(false);
});
