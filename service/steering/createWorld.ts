import { dayNumber } from '../hospital/days.ts';
import { createHospital, type HospitalSize } from '../hospital/hospital.ts';
import { countKeys } from '../hospital/keys.ts';
import { beginRequests } from '../requests/firstRequests.ts';
import type { VoiceName } from '../voice/voice.ts';
import type { SentFile } from '../web/form.ts';
import { type Clock, createClock } from '../world/clock.ts';
import { createHub, createHubManners } from '../world/hub.ts';
import { createIdentitySettings } from '../world/identitySettings.ts';
import { createPushes } from '../world/pushes.ts';
import type { Device, World } from '../world/world.ts';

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
  const hospital = createHospital(size, clock.now());
  const today = dayNumber(clock.now().toISOString().slice(0, 10));
  for (const rota of hospital.rotas.values()) beginRequests(rota, today);
  return {
    voice: { name: voice, seed },
    hospital,
    identity: createIdentitySettings(),
    hubManners: createHubManners(),
    appVersion: { isUpToDate: true, skipAllowance: 0 },
    files: new Map<string, SentFile & { companyKey: string }>(),
    devices: [] as Device[],
  };
}
