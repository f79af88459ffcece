import Constants from 'expo-constants';
import type { BuildSettings } from './settingNames';

declare global {
  var dozaraSettings: BuildSettings | undefined;
}

/** The page may carry settings of its own, so that one exported app can talk to any service. */
export function readBuildSettings(): BuildSettings {
  return { ...Constants.expoConfig?.extra, ...globalThis.dozaraSettings };
}
