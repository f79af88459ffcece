import { accountByEmail } from '../hospital/hospital.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { World } from '../world/world.ts';

/** A shift as `addShift` gave its key, and its day. */
export type ShiftName = { key: string; date: string };

/** Finds what the steering names. Companies go by name or key, people by their e-mail address. */
export function createFinder(world: World) {
  const account = (email: string) => found(accountByEmail(world.hospital, email), email);
  const company = (name: string) =>
    found(
      world.hospital.companies.find((one) => one.name === name || one.companyKey === name),
      name,
    );
  const rotaOf = (companyName: string) =>
    found(world.hospital.rotas.get(company(companyName).companyKey), `shift in ${companyName}`);

  return {
    account,
    company,
    rotaOf,
    now: world.clock.now,
    today: () => world.clock.now().toISOString().slice(0, 10),
    membership(email: string, companyName: string) {
      const { companyKey } = company(companyName);
      return found(
        account(email).memberships.find((one) => one.companyKey === companyKey),
        `${email} in ${companyName}`,
      );
    },
    staffOf(email: string, companyName: string) {
      const { userKey } = account(email);
      return found(
        rotaOf(companyName).staff.find((one) => one.userKey === userKey),
        `${email} in ${companyName}`,
      );
    },
    shiftNamed: (companyName: string, { key, date }: ShiftName): Shift =>
      found(
        rotaOf(companyName)
          .shiftsOn(date)
          .find(({ shiftKey }) => shiftKey === key),
        `shift ${key} in ${companyName} on ${date}`,
      ),
  };
}

export type Finder = ReturnType<typeof createFinder>;

export function found<T>(thing: T | undefined, name: string): T {
  if (thing === undefined) throw new Error(`There is no ${name}`);
  return thing;
}
