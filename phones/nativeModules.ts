import { type Methods, stub } from './stub.ts';

export type Platform = 'android' | 'ios';

const SIZE = { width: 390, height: 844, scale: 3, fontScale: 1, densityDpi: 440 };
const VERSION = { major: 0, minor: 88, patch: 2, prerelease: null };

/** Modules of which the app needs no answer. */
const PLAIN = new Set([
  ...['DeviceEventManager', 'ImageLoader', 'KeyboardObserver', 'NativeAnimatedModule'],
  ...['NativeAnimatedTurboModule', 'NativeDOMCxx', 'NativeUnimoduleProxy', 'Networking'],
  ...['RNCSafeAreaContext', 'RNGestureHandlerModule', 'RNSModule', 'SoundManager'],
  ...['ReanimatedModule', 'WorkletsModule'],
]);

const constants = (values: object) => ({ getConstants: () => values });

/** React Native's modules and those of packages, as the app finds them on a phone. */
export function createNativeModules(platform: Platform, tellFault: (fault: string) => void) {
  const modules: Record<string, Methods> = {
    AccessibilityInfo: {
      isReduceMotionEnabled: (tell: (is: boolean) => void) => tell(false),
      isTouchExplorationEnabled: (tell: (is: boolean) => void) => tell(false),
    },
    AccessibilityManager: {
      getCurrentReduceMotionState: (tell: (is: boolean) => void) => tell(false),
      getCurrentVoiceOverState: (tell: (is: boolean) => void) => tell(false),
    },
    AppState: {
      ...constants({ initialAppState: 'active' }),
      getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
    },
    Appearance: { getColorScheme: () => 'light' },
    BlobModule: constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'com.dozara.app.blobs' }),
    DeviceInfo: constants({
      Dimensions: {
        window: SIZE,
        screen: SIZE,
        windowPhysicalPixels: SIZE,
        screenPhysicalPixels: SIZE,
      },
      isEdgeToEdge: true,
    }),
    ExceptionsManager: {
      reportException: ({ message }: { message: string }) => tellFault(message),
    },
    I18nManager: constants({ isRTL: false, localeIdentifier: 'en_US' }),
    NativePerformanceCxx: { now: () => performance.now() },
    NativeMicrotasksCxx: { queueMicrotask },
    // Without a value of its own, each flag is as React Native sets it.
    NativeReactNativeFeatureFlagsCxx: {},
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
  };
  const made = new Map<string, object>();
  return function findModule(name: string) {
    if (!(name in modules) && !PLAIN.has(name)) return null;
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
