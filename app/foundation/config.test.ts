import { configFromSettings, LogLevel } from './config';

const API_CORE_URL = 'https://api.test/';

test.each([
  [
    'a capitalised switch',
    { ANDROID_SCREENSHOTS_ENABLED: 'True' },
    { androidScreenshotsEnabled: true },
  ],
  [
    'a switch in other words',
    { ANDROID_SCREENSHOTS_ENABLED: 'yes' },
    { androidScreenshotsEnabled: false },
  ],
  ['an absent switch', {}, { androidScreenshotsEnabled: false }],
  [
    'an absent trace address',
    { OPENTELEMETRY_URL: '' },
    { openTelemetryUrl: 'https://api.test/traces' },
  ],
  [
    'a trace address',
    { OPENTELEMETRY_URL: 'https://t.test' },
    { openTelemetryUrl: 'https://t.test' },
  ],
  ['a sample ratio', { TELEMETRY_SAMPLE_RATIO: '0.25' }, { telemetrySampleRatio: 0.25 }],
  ['an absent sample ratio', {}, { telemetrySampleRatio: undefined }],
  ['an unreadable sample ratio', { TELEMETRY_SAMPLE_RATIO: 'all' }, { telemetrySampleRatio: 0.1 }],
  ['a log level', { LOG_LEVEL: '2' }, { logLevel: LogLevel.Warning }],
  ['an absent log level', {}, { logLevel: LogLevel.Debug }],
  ['an unreadable log level', { LOG_LEVEL: 'warn' }, { logLevel: LogLevel.Debug }],
  [
    'the hub of a developer',
    { ENVIRONMENT: 'dev', SIGNAL_R_URL: 'http://localhost/hub' },
    { signalrUrl: 'http://localhost/hub' },
  ],
  [
    'the hub of everybody else',
    { ENVIRONMENT: 'staging', SITE_URL: 'https://app.test/', SIGNAL_R_URL: 'http://localhost/hub' },
    { signalrUrl: 'https://app.test/signalr-core' },
  ],
])('%s', (_name, settings, expected) => {
  expect(configFromSettings({ API_CORE_URL, ...settings })).toMatchObject(expected);
});
