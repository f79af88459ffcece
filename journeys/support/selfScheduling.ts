import type { Service } from '../../service/server.ts';
import type { App } from './app.ts';
import { expect } from './journey.ts';
import { NORTHFIELD } from './names.ts';
import { seen } from './visible.ts';
import { openNotifications } from './ways.ts';

export const CLAIM = { path: 'selfscheduling/claim' };

/** Clocks change on March 8. */
export const MARCH = { start: '2026-03-01', end: '2026-03-31', unit: 'ICU' };

/** Of March, such as "10", as the month on screen shows it. */
export const day = (app: App, date: string) => seen(app, `SelfScheduling:Calendar:Mar:${date}`);

/** By the notice that tells of it. */
export async function openMarch(app: App) {
  await openNotifications(app);
  await app.page.getByRole('button', { name: 'Self Scheduling Opened' }).first().click();
  await selectAssignments(app);
}

export const selectAssignments = ({ page }: App) =>
  page.getByRole('button', { name: 'Select Assignments' }).click();

type Contest = {
  people: readonly string[];
  place: { date: string; task: string };
  free: number;
};

/** March is open to them all, they work on nothing else that day, and there aren't places for everybody. */
export function openContest(service: Service['steer'], { people, place, free }: Contest) {
  service.removePeriods(NORTHFIELD);
  service.addPeriod(NORTHFIELD, MARCH);
  for (const person of people) {
    const rights = { isScheduledUser: true, isSelfSchedulingEnabled: true };
    service.changeRights(person, NORTHFIELD, rights);
    service.removeShifts(person, NORTHFIELD, place.date);
  }
  service.setPlaces(NORTHFIELD, place, { free });
}

/** Everybody claims before anybody has an answer. Tells how many got a place, as their phone says. */
export async function claimAtOnce(
  service: Service['steer'],
  phones: readonly App[],
  claim: (phone: App) => Promise<void>,
  expectShown: (phone: App, isTheirs: boolean) => Promise<void>,
): Promise<number> {
  service.hold(CLAIM, 'always');
  await Promise.all(phones.map(claim));
  await expect.poll(() => service.calls(CLAIM)).toHaveLength(phones.length);
  service.release();
  const ends = await Promise.all(
    phones.map(async (phone) => {
      const told = await phone.hears(/Assignment Confirmed|Somebody else was quicker/);
      const isTheirs = told.includes('Confirmed');
      await expectShown(phone, isTheirs);
      return isTheirs;
    }),
  );
  return ends.filter(Boolean).length;
}
