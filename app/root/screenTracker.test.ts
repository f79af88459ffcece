import { DozaraConfig } from 'app/foundation/config';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { fetchFeaturesAsync } from 'app/session/context';
import { navigate, pop, push, type RouteName, reset } from 'app/session/navigation';
// Tells the store which screens there are, and what they say about themselves.
import 'app/main';
import { answerCalls, json } from 'app/session/testSupport';
import { configureStore } from './store';

const leaveBreadcrumb = jest.spyOn(Log, 'leaveBreadcrumb');

async function storeWithSwitch(isOn: boolean) {
  answerCalls({
    'GET /features': () =>
      json([{ FeatureKey: FeatureKey.MobileEnableAndroidScreenshot, IsEnabled: isOn }]),
  });
  const { store } = configureStore();
  await store.dispatch(fetchFeaturesAsync());
  return store;
}

function captureCalls() {
  const calls = globalThis.dozaraTwins?.calls ?? [];
  return calls.filter((call) => call.capability === 'screenCapture').map((call) => call.operation);
}

beforeEach(() => {
  globalThis.dozaraTwins = undefined;
  leaveBreadcrumb.mockClear();
});

afterEach(() => {
  Object.assign(DozaraConfig, { androidScreenshotsEnabled: false });
});

test('patient data is kept from screenshots, however its screen is reached or left', async () => {
  const store = await storeWithSwitch(true);
  await store.dispatch(navigate('HomeHome'));
  await store.dispatch(push('HomeEncounterDetails' as RouteName));
  await store.dispatch(push('EncounterStaffMemberDetails' as RouteName));
  await store.dispatch(pop(2));
  await store.dispatch(reset('DailyHome'));
  await store.dispatch(reset('DailyHome'));

  expect(captureCalls()).toEqual(['enable', 'disable', 'disable', 'enable', 'disable']);
  const scenes = leaveBreadcrumb.mock.calls.filter(([message]) => message === 'Navigation');
  expect(scenes.map(([, metadata]) => metadata)).toEqual([
    { type: 'navigation', newScene: 'HomeHome', previousScene: 'Launch' },
    { type: 'navigation', newScene: 'HomeEncounterDetails', previousScene: 'HomeHome' },
    {
      type: 'navigation',
      newScene: 'EncounterStaffMemberDetails',
      previousScene: 'HomeEncounterDetails',
    },
    { type: 'navigation', newScene: 'HomeHome', previousScene: 'EncounterStaffMemberDetails' },
    { type: 'navigation', newScene: 'DailyHome', previousScene: 'HomeHome' },
  ]);
});

test.each([
  ['the feature is off', false, {}, {}, []],
  ['the build allows screenshots', true, { androidScreenshotsEnabled: true }, {}, ['enable']],
  ['the phone is an iPhone', true, {}, { platform: 'ios' }, []],
])('nothing is blocked when %s', async (_name, isOn, settings, identity, expected) => {
  Object.assign(DozaraConfig, settings);
  const store = await storeWithSwitch(isOn);
  globalThis.dozaraTwins = {
    answers: { device: { version: '1.0.0', platform: 'android', ...identity } },
  };
  await store.dispatch(navigate('DailyHome'));
  expect(captureCalls()).toEqual(expected);
});
