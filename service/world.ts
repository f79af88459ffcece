import { type Clock, createClock } from './clock.ts';
import { createHospital, type Hospital, type HospitalSize } from './hospital/hospital.ts';
import { countKeys } from './hospital/keys.ts';
import { createHub, type Hub } from './hub/hub.ts';
import { createIdentitySettings, type IdentitySettings } from './identity/settings.ts';
import { createPushes, type Pushes } from './push/pushes.ts';
import type { Voice, VoiceName } from './voice/voice.ts';
import type { SentFile } from './web/form.ts';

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
  appVersion: { isUpToDate: boolean; skipAllowance: number };
  /** Attachments, by the keys that messages and requests name them by. */
  files: Map<string, SentFile & { companyKey: string }>;
  devices: Device[];
};

export type WorldOptions = {
  hospital?: HospitalSize;
  /** The moment at which the service's clock starts, as an ISO instant. */
  clock?: string;
  /** Plainly unless given. */
  voice?: VoiceName;
  /** Another one lets the same voice choose otherwise. */
  seed?: number;
};

export function createWorld(url: string, { clock, ...options }: WorldOptions): World {
  const time = createClock(clock);
  const [hub, pushes] = [createHub(), createPushes()];
  return { url, clock: time, hub, pushes, ...createContents(options, time) };
}

export function resetWorld(world: World, { clock, ...options }: WorldOptions) {
  if (clock) world.clock.set(clock);
  const { generation } = world.identity;
  Object.assign(world, createContents({ hospital: world.hospital.size, ...options }, world.clock));
  // Tokens that have expired stay so.
  world.identity.generation = generation;
}

function createContents(
  { hospital: size = 'small', voice = 'plainly', seed = 1 }: WorldOptions,
  clock: Clock,
) {
  countKeys(voice === 'sparsely');
  return {
    voice: { name: voice, seed },
    hospital: createHospital(size, clock.now()),
    identity: createIdentitySettings(),
    appVersion: { isUpToDate: true, skipAllowance: 0 },
    files: new Map<string, SentFile & { companyKey: string }>(),
    devices: [] as Device[],
  };
}
