import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Dozara',
  slug: 'dozara',
  version: '1.0.0',
  scheme: 'dozara',
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  ios: { bundleIdentifier: 'com.dozara.app', supportsTablet: true },
  android: { package: 'com.dozara.app' },
};

export default config;
