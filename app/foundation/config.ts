import type { BuildSettings } from 'app/platform/settingNames';
import { readBuildSettings } from 'app/platform/settings';

export enum LogLevel {
  Debug = 0,
  Info = 1,
  Warning = 2,
  Error = 3,
}

const DEFAULT_TELEMETRY_SAMPLE_RATIO = 0.1;

export function configFromSettings(settings: BuildSettings) {
  return {
    apiCoreUrl: settings.API_CORE_URL as string,
    openTelemetryUrl: settings.OPENTELEMETRY_URL || `${settings.API_CORE_URL}traces`,
    telemetrySampleRatio: settings.TELEMETRY_SAMPLE_RATIO
      ? numberOr(DEFAULT_TELEMETRY_SAMPLE_RATIO, Number.parseFloat(settings.TELEMETRY_SAMPLE_RATIO))
      : undefined,
    siteUrl: settings.SITE_URL as string,
    identityUrl: settings.IDENTITY_URL as string,
    environment: settings.ENVIRONMENT as string,
    logLevel: numberOr(LogLevel.Debug, Number.parseInt(settings.LOG_LEVEL ?? '', 10)) as LogLevel,
    scheme: settings.SCHEME as string,
    mdmKey: settings.MDM_KEY,
    androidScreenshotsEnabled: settings.ANDROID_SCREENSHOTS_ENABLED?.toLowerCase() === 'true',
    signalrUrl: settings.SIGNAL_R_URL as string,
  };
}

function numberOr(fallback: number, value: number): number {
  return Number.isNaN(value) ? fallback : value;
}

export const DozaraConfig = Object.freeze(configFromSettings(readBuildSettings()));

export const environmentIsDev = () => DozaraConfig.environment === 'dev';
export const environmentIsProd = () => DozaraConfig.environment === 'prod';
