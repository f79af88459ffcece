const clocks = new Map<string, Intl.DateTimeFormat>();

/** What the clocks of a zone show at a moment, as "2027-03-14T07:00:00". */
export function wallTextOf(moment: string | Date, zone: string): string {
  const clock =
    clocks.get(zone) ??
    new Intl.DateTimeFormat('sv-SE', { timeZone: zone, dateStyle: 'short', timeStyle: 'medium' });
  clocks.set(zone, clock);
  return clock.format(new Date(moment)).replace(' ', 'T');
}

const HOUR_MS = 60 * 60 * 1000;

/** The moments at which the clocks show that time: two where it comes twice, none where it is skipped. */
export function momentsOf(wallText: string, zone: string): string[] {
  const wanted = `${wallText}:00`.slice(0, 'YYYY-MM-DDTHH:mm:ss'.length);
  const inUtc = Date.parse(`${wanted}Z`);
  // Zones differ from UTC by quarters of an hour.
  const candidates = Array.from({ length: 28 * 4 + 1 }, (_, quarter) => {
    return new Date(inUtc + (quarter / 4 - 14) * HOUR_MS);
  });
  return candidates
    .filter((moment) => wallTextOf(moment, zone) === wanted)
    .map((moment) => moment.toISOString());
}
