import { createHash, randomBytes, randomFillSync, randomUUID } from 'node:crypto';
import { findInstalledModules } from './installedModules.ts';
import type { Platform } from './nativeModules.ts';
import { network } from './network.ts';
import { SharedObject } from './sharedObject.ts';
import { type Methods, stub } from './stub.ts';

const GRANTED = { granted: true, canAskAgain: true, status: 'granted' };
const EXACT = { ...GRANTED, android: { accuracy: 'fine' }, ios: { accuracy: 'full' } };
const AT_HOSPITAL = {
  coords: { latitude: 40.7, longitude: -74, accuracy: 10 },
};

/** What Expo's packages find on a phone. `manifest` is the app's configuration. */
export function createExpo(
  platform: Platform,
  manifest: object,
  openBrowser: (url: string) => unknown,
) {
  const installed = findInstalledModules(platform);
  const modules: Record<string, Methods> = {
    ExponentConstants: { manifest: JSON.stringify(manifest), executionEnvironment: 'bare' },
    ExpoFetchModule: network,
    ExpoSecureStore: createSecureStore(),
    ExpoCryptoAES: createCipher(),
    ExpoCrypto: {
      randomUUID: () => randomUUID(),
      getRandomValues: (bytes: Uint8Array) => randomFillSync(bytes),
      getRandomBytes: (count: number) => new Uint8Array(randomBytes(count)),
      getRandomBase64String: (count: number) => randomBytes(count).toString('base64'),
      digestStringAsync: async (_: string, text: string) =>
        createHash('sha256').update(text).digest('base64'),
    },
    ExpoApplication: {
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      applicationId: 'com.dozara.app',
      androidId: 'dd96dec43fb81c97',
      getIosIdForVendorAsync: async () => 'dd96dec43fb81c97',
    },
    ExpoLocalAuthentication: {
      hasHardwareAsync: async () => true,
      isEnrolledAsync: async () => true,
      supportedAuthenticationTypesAsync: async () => [1],
    },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => GRANTED,
      requestPermissionsAsync: async () => GRANTED,
    },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
    ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'token' },
    FirebaseToken: { read: async (pushToken: string) => pushToken },
    CalendarNext: {
      getCalendarPermissions: async () => GRANTED,
      requestCalendarPermissions: async () => GRANTED,
      getCalendars: async () => [],
      listEvents: async () => [],
    },
    ExpoLocation: {
      getForegroundPermissionsAsync: async () => EXACT,
      requestForegroundPermissionsAsync: async () => EXACT,
      getLastKnownPositionAsync: async () => AT_HOSPITAL,
      getCurrentPositionAsync: async () => AT_HOSPITAL,
    },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoLinking: { getLinkingURL: () => null },
    ExpoWebBrowser: {
      openAuthSessionAsync: openBrowser,
      openBrowserAsync: openBrowser,
      getCustomTabsSupportingBrowsersAsync: async () => ({ browserPackages: ['browser'] }),
    },
  };
  const made = new Map<string, object>();
  function findModule(name: string) {
    if (!installed.has(name)) return undefined;
    const known = made.get(name) ?? stub(Object.assign(new SharedObject(), modules[name]));
    made.set(name, known);
    return known;
  }
  return {
    EventEmitter: SharedObject,
    NativeModule: SharedObject,
    SharedObject,
    SharedRef: SharedObject,
    modules: new Proxy(
      {},
      { get: (_, name) => (typeof name === 'string' ? findModule(name) : undefined) },
    ),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    uuidv4: () => randomUUID(),
  };
}

function createSecureStore(): Methods {
  const store = new Map<string, string>();
  return {
    getValueWithKeyAsync: async (key: string) => store.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void store.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void store.delete(key),
    canUseBiometricAuthentication: () => true,
  };
}

/** Keeps records as they are: what the cipher does is the phone's own affair. */
function createCipher(): Methods {
  class EncryptionKey extends SharedObject {
    static generate = async () => new EncryptionKey();
    static import = async () => new EncryptionKey();
    encoded = async () => 'key';
  }
  class SealedData extends SharedObject {
    content: string;
    constructor(content: string) {
      super();
      this.content = content;
    }
    static fromCombined = (content: string) => new SealedData(content);
    combined = async () => this.content;
  }
  return {
    EncryptionKey,
    SealedData,
    encryptAsync: async (bytes: Uint8Array) =>
      new SealedData(Buffer.from(bytes).toString('base64')),
    decryptAsync: async ({ content }: SealedData) => new Uint8Array(Buffer.from(content, 'base64')),
  };
}
