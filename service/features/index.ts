import { appInfo } from './appInfo.ts';
import type { Endpoints } from './feature.ts';

/** Every call of the JSON interface. A new feature adds a file here. */
export const endpoints: Endpoints = {
  ...appInfo,
};
