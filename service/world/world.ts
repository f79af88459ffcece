import type { Hospital } from '../hospital/hospital.ts';
import type { Voice } from '../voice/voice.ts';
import type { SentFile } from '../web/form.ts';
import type { Clock } from './clock.ts';
import type { Hub, HubManners } from './hub.ts';
import type { IdentitySettings } from './identitySettings.ts';
import type { Pushes } from './pushes.ts';

/** A phone that gets somebody's notifications. */
export type Device = {
  userKey: string;
  deviceIdentifier: string;
  pushToken: string;
  /** By the newer way to register: with the switch for it on. */
  isSubscribed: boolean;
};

/** All that can change while the service runs. */
export type World = {
  /** Of the service, without a slash at the end. */
  readonly url: string;
  readonly clock: Clock;
  readonly hub: Hub;
  readonly pushes: Pushes;
  /** How the service tells all this. */
  voice: Voice;
  hospital: Hospital;
  identity: IdentitySettings;
  hubManners: HubManners;
  appVersion: { isUpToDate: boolean; skipAllowance: number };
  /** Attachments, by the keys that messages and requests name them by. */
  files: Map<string, SentFile & { companyKey: string }>;
  devices: Device[];
};
