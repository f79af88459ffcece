import type { ExpoConfig } from 'expo/config';
import type { BuildSettings, SettingName } from './app/platform/settings/settingNames';

const APP_ID = process.env.APP_ID || 'com.dozara.app';
const FACE_ID_REASON = 'Dozara asks for Face ID before it shows your schedule and patient data.';
const PHOTOS_REASON = 'Dozara attaches the photos that you choose.';
const CALENDARS_REASON =
  'Dozara shows your own appointments beside the shifts that you can take. They never leave your phone.';
// Apple wants a reason for all that packages could ask for. Nobody ever sees these two.
const CAMERA_REASON = 'Dozara attaches photos that you already have. It never uses the camera.';
const REMINDERS_REASON = 'Dozara shows your appointments. It never reads your reminders.';
const LOCATION_REASON = 'Dozara notes where you are when you clock in and out.';

const BRAND_BLUE = '#1f7bb6';

/** Without one of them a page stays empty, or a button leads nowhere. */
const NEEDED: SettingName[] = [
  'API_CORE_URL',
  'SITE_URL',
  'IDENTITY_URL',
  'CUSTOMER_PORTAL_URL',
  'SUPPORT_PHONE_NUMBER',
  'APP_STORE_ID',
];

const ADDRESSES: SettingName[] = [
  'API_CORE_URL',
  'SITE_URL',
  'IDENTITY_URL',
  'CUSTOMER_PORTAL_URL',
  'OPENTELEMETRY_URL',
];

const {
  API_CORE_URL,
  BUGSNAG_API_KEY,
  GOOGLE_SERVICE_INFO_FILE,
  GOOGLE_SERVICES_FILE,
  IDENTITY_URL,
  PINNED_KEYS,
  SCHEME = 'dozara',
  SITE_URL,
} = process.env;

const config: ExpoConfig = {
  name: 'Dozara',
  slug: 'dozara',
  // The service goes by it. Its third number is the build number: it grows with each release, also with "1.1", and never
  // begins again. See docs/phones.md.
  version: '1.0.0',
  scheme: SCHEME,
  platforms: ['ios', 'android', 'web'],
  // Phones are held upright by the app itself once it runs; tablets turn freely.
  orientation: 'default',
  icon: './app/images/icon.png',
  web: { bundler: 'metro', output: 'single', favicon: './app/images/favicon.png' },
  // In the browser, what only some screens share is loaded with them, not with the first page.
  experiments: { chunking: { mode: 'granular' } },
  ios: {
    bundleIdentifier: APP_ID,
    supportsTablet: true,
    associatedDomains: webSiteHosts().map((host) => `applinks:${host}`),
    config: { usesNonExemptEncryption: false },
    // Without it the service can't reach iPhones in its newer way.
    googleServicesFile: GOOGLE_SERVICE_INFO_FILE || undefined,
    infoPlist: {
      // Firebase only gives its token, and only when it's asked. Presses stay with the app.
      FirebaseAppDelegateProxyEnabled: false,
      FirebaseMessagingAutoInitEnabled: false,
    },
  },
  android: {
    package: APP_ID,
    // Without it the app runs, and no notification reaches it.
    googleServicesFile: GOOGLE_SERVICES_FILE || undefined,
    adaptiveIcon: {
      foregroundImage: './app/images/adaptive-icon.png',
      monochromeImage: './app/images/adaptive-icon.png',
      backgroundColor: BRAND_BLUE,
    },
    // Packages ask for these, and the app never uses what they are for.
    blockedPermissions: [
      // The bundler's tools need it in development, and bring it themselves.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The system's own pickers hand over the chosen file without them.
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.READ_MEDIA_IMAGES',
      // The name of the network tells where somebody is.
      'android.permission.ACCESS_WIFI_STATE',
      // The phone's own calendars are only read.
      'android.permission.WRITE_CALENDAR',
      // Photos are chosen, never taken.
      'android.permission.CAMERA',
    ],
    // A backup would carry the staff's data to a place that nobody guards.
    allowBackup: false,
    intentFilters: webSiteHosts().map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      data: [{ scheme: 'https', host, pathPrefix: '/UniversalLinks' }],
      category: ['BROWSABLE', 'DEFAULT'],
    })),
  },
  plugins: [
    'expo-web-browser',
    [
      'expo-splash-screen',
      { image: './app/images/splash.png', imageWidth: 200, backgroundColor: BRAND_BLUE },
    ],
    // Installed with the app, so that icons are there in the first frame.
    ['expo-font', { fonts: ['./app/images/fonts'] }],
    [
      'expo-notifications',
      // Android draws the icon in one colour. The channel is made by the app.
      { icon: './app/images/notification-icon.png', color: BRAND_BLUE, defaultChannel: 'Dozara' },
    ],
    ['expo-local-authentication', { faceIDPermission: FACE_ID_REASON }],
    ['expo-secure-store', { faceIDPermission: FACE_ID_REASON, configureAndroidBackup: false }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: LOCATION_REASON,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
        locationFullAccuracyPermission: LOCATION_REASON,
      },
    ],
    [
      'expo-calendar',
      { calendarPermission: CALENDARS_REASON, remindersPermission: REMINDERS_REASON },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: PHOTOS_REASON,
        cameraPermission: CAMERA_REASON,
        microphonePermission: false,
      },
    ],
    './scripts/withDownloadsOnOldPhones.ts',
    './scripts/withLightLook.ts',
    './scripts/withManagedConfiguration.ts',
    './scripts/withMissingShrinkerRules.ts',
    './scripts/withNotificationPresses.ts',
    './scripts/withPressedLinks.ts',
    './scripts/withoutForeignPages.ts',
    './scripts/withoutRecentsPicture.ts',
    './scripts/withoutTransfers.ts',
    // Before all that starts with the app: the first plugin's native lines come first.
    './scripts/withCarefulNetwork.ts',
    ...(API_CORE_URL?.startsWith('http:') ? ['./scripts/withPlainHttp.ts'] : []),
    ...(BUGSNAG_API_KEY
      ? [['./scripts/withErrorReports.ts', { apiKey: BUGSNAG_API_KEY }] as [string, object]]
      : []),
    ...(PINNED_KEYS
      ? [['./scripts/withPinnedKeys.ts', pinning(PINNED_KEYS)] as [string, object]]
      : []),
  ],
  extra: buildSettings(),
};

/** Everything here can be read by whoever unpacks the app. */
function buildSettings(): BuildSettings {
  const { ENVIRONMENT } = process.env;
  if (ENVIRONMENT && ENVIRONMENT !== 'dev') refuseWhatHarmsUsers(ENVIRONMENT);
  const names: SettingName[] = [
    'API_CORE_URL',
    'OPENTELEMETRY_URL',
    'TELEMETRY_SAMPLE_RATIO',
    'SITE_URL',
    'IDENTITY_URL',
    'ENVIRONMENT',
    'LOG_LEVEL',
    'ANDROID_SCREENSHOTS_ENABLED',
    'SIGNAL_R_URL',
    'SUPPORT_PHONE_NUMBER',
    'CUSTOMER_PORTAL_URL',
    'APP_STORE_ID',
    'BUGSNAG_API_KEY',
  ];
  // Only development reads the key of managed devices, so no other build carries it.
  if (ENVIRONMENT === 'dev') names.push('MDM_KEY');
  return {
    ...Object.fromEntries(names.map((name) => [name, process.env[name]])),
    SCHEME,
  };
}

function refuseWhatHarmsUsers(environment: string) {
  const missing = NEEDED.filter((name) => !process.env[name]);
  if (missing.length) {
    throw new Error(`A "${environment}" build also needs ${missing.join(', ')}: see .env.example`);
  }
  // Everybody on the way could read passwords and patients' names.
  const open = ADDRESSES.filter((name) => /^\s*http:/i.test(process.env[name] ?? ''));
  if (open.length) {
    throw new Error(`A "${environment}" build needs "https:" in ${open.join(', ')}`);
  }
}

/** The web site's host also serves the real-time hub, and pages that the app signs in to. */
function pinning(pinnedKeys: string) {
  return { pinnedKeys, addresses: [API_CORE_URL, IDENTITY_URL, SITE_URL].filter(Boolean) };
}

/** Links to the web site open the app. */
function webSiteHosts(): string[] {
  return SITE_URL?.startsWith('https://') ? [new URL(SITE_URL).host] : [];
}

export default config;
