import Constants from 'expo-constants';
import type { BuildSettings } from './settingNames';

/** The settings of this build: `app.config.ts` puts them into the app's manifest under `extra`. */
export function readBuildSettings(): BuildSettings {
  return Constants.expoConfig?.extra ?? {};
}
