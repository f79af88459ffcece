import { appInfo } from './appInfo.ts';
import { companies } from './companies.ts';
import { contactInformation } from './contactInformation.ts';
import type { Endpoints } from './feature.ts';
import { navigation } from './navigation.ts';
import { notifications } from './notifications.ts';
import { security } from './security.ts';
import { users } from './users.ts';

/** Every call of the JSON interface. A new feature adds a file here. */
export const endpoints: Endpoints = {
  ...appInfo,
  ...security,
  ...users,
  ...companies,
  ...navigation,
  ...notifications,
  ...contactInformation,
};
