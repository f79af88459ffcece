import type { BuildSettings } from 'app/platform/settings/settingNames';
import { readBuildSettings } from 'app/platform/settings/settings';
import { EnvironmentType } from './sharedTypes';

export enum LogLevel {
  Debug = 0,
  Info = 1,
  Warning = 2,
  Error = 3,
}

const DEFAULT_TELEMETRY_SAMPLE_RATIO = 0.1;

export function configFromSettings(settings: BuildSettings) {
  // No build goes out without these.
  const required = settings as Required<BuildSettings>;
  return {
    apiCoreUrl: required.API_CORE_URL,
    openTelemetryUrl: settings.OPENTELEMETRY_URL || `${required.API_CORE_URL}traces`,
    telemetrySampleRatio: settings.TELEMETRY_SAMPLE_RATIO
      ? numberOr(DEFAULT_TELEMETRY_SAMPLE_RATIO, Number.parseFloat(settings.TELEMETRY_SAMPLE_RATIO))
      : undefined,
    siteUrl: required.SITE_URL,
    customerPortalUrl: required.CUSTOMER_PORTAL_URL,
    /** Called when a company names no number of its own. */
    supportPhoneNumber: required.SUPPORT_PHONE_NUMBER,
    /** The number of the app's page in Apple's store. */
    appStoreId: required.APP_STORE_ID,
    identityUrl: required.IDENTITY_URL,
    environment: required.ENVIRONMENT,
    logLevel: numberOr(LogLevel.Debug, Number.parseInt(settings.LOG_LEVEL ?? '', 10)) as LogLevel,
    scheme: required.SCHEME,
    mdmKey: settings.MDM_KEY,
    androidScreenshotsEnabled: settings.ANDROID_SCREENSHOTS_ENABLED?.toLowerCase() === 'true',
    signalrUrl:
      settings.ENVIRONMENT === EnvironmentType.Dev
        ? settings.SIGNAL_R_URL
        : hubAddressOf(settings.SITE_URL),
  };
}

/** Outside development the hub stands on the host of the web site, never without encryption. */
function hubAddressOf(siteUrl = ''): string | undefined {
  const host = /^https?:\/\/([^/]+)/i.exec(siteUrl)?.[1];
  return host && `https://${host}/signalr-core`;
}

function numberOr(fallback: number, value: number): number {
  return Number.isNaN(value) ? fallback : value;
}

export const DozaraConfig: Readonly<ReturnType<typeof configFromSettings>> = configFromSettings(
  readBuildSettings(),
);

export const environmentIsDev = () => DozaraConfig.environment === EnvironmentType.Dev;
export const environmentIsProd = () => DozaraConfig.environment === EnvironmentType.Production;
