export type SettingName =
  | 'API_CORE_URL'
  | 'OPENTELEMETRY_URL'
  | 'TELEMETRY_SAMPLE_RATIO'
  | 'SITE_URL'
  | 'IDENTITY_URL'
  | 'ENVIRONMENT'
  | 'LOG_LEVEL'
  | 'SCHEME'
  | 'MDM_KEY'
  | 'ANDROID_SCREENSHOTS_ENABLED'
  | 'SIGNAL_R_URL'
  | 'SUPPORT_PHONE_NUMBER'
  | 'CUSTOMER_PORTAL_URL'
  | 'APP_STORE_ID'
  | 'BUGSNAG_API_KEY';

export type BuildSettings = Partial<Record<SettingName, string>>;
