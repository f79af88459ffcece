import { type Clock, createClock } from './clock.ts';
import { createHospital, type Hospital, type HospitalSize } from './hospital/hospital.ts';
import { createIdentitySettings, type IdentitySettings } from './identity/settings.ts';

/** All that can change while the service runs. */
export type World = {
  readonly clock: Clock;
  hospital: Hospital;
  readonly identity: IdentitySettings;
  appVersion: { isUpToDate: boolean; skipAllowance: number };
};

export type WorldOptions = {
  hospital?: HospitalSize;
  /** The moment at which the service's clock starts, as an ISO instant. */
  clock?: string;
};

export function createWorld({ hospital = 'small', clock }: WorldOptions): World {
  const time = createClock(clock);
  return {
    clock: time,
    hospital: createHospital(hospital, time.now()),
    identity: createIdentitySettings(),
    appVersion: { isUpToDate: true, skipAllowance: 0 },
  };
}

export function resetWorld(world: World, options: WorldOptions) {
  if (options.clock) world.clock.set(options.clock);
  const { generation } = world.identity;
  Object.assign(world.identity, createIdentitySettings(), { generation });
  world.hospital = createHospital(options.hospital ?? world.hospital.size, world.clock.now());
  world.appVersion = { isUpToDate: true, skipAllowance: 0 };
}
