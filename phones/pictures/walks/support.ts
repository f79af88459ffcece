import { NORTHFIELD, OWEN } from '../../../journeys/support/names.ts';
import type { Service } from '../../../service/server.ts';
import type { Person } from '../../people/person.ts';

type Walker = Person & { takesPicture: (name: string) => Promise<void> };

/** A way through the app, with a picture of each page worth looking at. */
export type Walk = (person: Walker, service: Service['steer']) => Promise<void>;

export const DAY = '2026-06-11';
export const OWN_SHIFT = /^Schedule:Select:OPRA:.*2026-06-11/;

/** Leaves Owen one shift on that day. */
export const giveShift = (service: Service['steer'], task = 'ICU D', more = {}) => {
  service.removeShifts(OWEN, NORTHFIELD, DAY);
  return service.addShift(OWEN, NORTHFIELD, { date: DAY, task, ...more });
};

export const giveNight = (service: Service['steer']) =>
  giveShift(service, 'ED N', { start: '19:00', end: '07:00' });
