import { type Methods, stub } from './stub.ts';

export type Platform = 'android' | 'ios';
export type Modules = Record<string, Methods>;

type Listeners = { tellFault: (fault: string) => void; speak: (words: string) => void };

const VERSION = { major: 0, minor: 88, patch: 2, prerelease: null };

/** What moves is moved by native code: nobody here would see how it ends. */
const IS_MOTION_REDUCED = true;

/** Modules of which the app needs no answer. */
const PLAIN = new Set([
  ...['DeviceEventManager', 'ImageLoader', 'KeyboardObserver', 'NativeUnimoduleProxy'],
  ...['NativeAnimatedModule', 'NativeAnimatedTurboModule'],
  ...['PermissionsAndroid', 'ReanimatedModule', 'SoundManager', 'WorkletsModule'],
  ...['RNCDatePicker', 'RNCMaterialDatePicker', 'RNCMaterialTimePicker', 'RNCSafeAreaContext'],
  ...['RNCTimePicker', 'RNCWebViewModule', 'RNGestureHandlerModule', 'RNSModule'],
]);

const constants = (values: object) => ({ getConstants: () => values });

/** React Native's modules and those of packages, as the app finds them on a phone. */
export function createNativeModules(
  platform: Platform,
  { tellFault, speak }: Listeners,
  others: Modules,
) {
  const modules: Modules = {
    AccessibilityInfo: {
      isReduceMotionEnabled: (tell: (is: boolean) => void) => tell(IS_MOTION_REDUCED),
      isTouchExplorationEnabled: (tell: (is: boolean) => void) => tell(false),
      announceForAccessibility: speak,
    },
    AccessibilityManager: {
      getCurrentReduceMotionState: (tell: (is: boolean) => void) => tell(IS_MOTION_REDUCED),
      getCurrentVoiceOverState: (tell: (is: boolean) => void) => tell(false),
      announceForAccessibility: speak,
      announceForAccessibilityWithOptions: speak,
    },
    AppState: {
      ...constants({ initialAppState: 'active' }),
      getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
    },
    Appearance: { getColorScheme: () => 'light' },
    BlobModule: constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'com.dozara.app.blobs' }),
    ExceptionsManager: {
      reportException: ({ message }: { message: string }) => tellFault(message),
    },
    I18nManager: constants({ isRTL: false, localeIdentifier: 'en_US' }),
    NativePerformanceCxx: { now: () => performance.now() },
    NativeMicrotasksCxx: { queueMicrotask },
    // Without a value of its own, each flag is as React Native sets it.
    NativeReactNativeFeatureFlagsCxx: {},
    Networking: { clearCookies: (tell: (wereThereAny: boolean) => void) => tell(true) },
    PlatformConstants: constants({
      isTesting: false,
      reactNativeVersion: VERSION,
      ...(platform === 'android'
        ? { Version: 34, Release: '14', Model: 'Phone', uiMode: 'normal' }
        : { osVersion: '17.5', systemName: 'iOS', interfaceIdiom: 'phone' }),
    }),
    RNCAsyncStorage: createStorage(),
    RNCNetInfo: {
      getCurrentState: async () => ({
        type: 'wifi',
        isConnected: true,
        isInternetReachable: true,
        details: { isConnectionExpensive: false },
      }),
    },
    SourceCode: constants({ scriptURL: 'file:///main.jsbundle' }),
    StatusBarManager: constants({ HEIGHT: 24 }),
    [platform === 'android' ? 'IntentAndroid' : 'LinkingManager']: {
      getInitialURL: async () => null,
    },
    ...others,
  };
  const made = new Map<string, object>();
  return function findModule(name: string) {
    if (!(name in modules || PLAIN.has(name))) return null;
    const known = made.get(name) ?? stub({ ...constants({}), ...modules[name] });
    made.set(name, known);
    return known;
  };
}

function createStorage(): Methods {
  const store = new Map<string, string>();
  type Tell = (error: null, result?: unknown) => void;
  return {
    multiGet: (keys: string[], tell: Tell) =>
      tell(
        null,
        keys.map((key) => [key, store.get(key) ?? null]),
      ),
    multiSet(pairs: [string, string][], tell: Tell) {
      for (const [key, value] of pairs) store.set(key, value);
      tell(null);
    },
    multiRemove(keys: string[], tell: Tell) {
      for (const key of keys) store.delete(key);
      tell(null);
    },
    getAllKeys: (tell: Tell) => tell(null, [...store.keys()]),
  };
}
