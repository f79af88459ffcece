import type { Service } from '../../service/server.ts';
import type { App } from '../support/app.ts';
import { DAY, NEXT_DAY } from '../support/changes.ts';
import { MAYA, NORTHFIELD } from '../support/names.ts';
import { keepOnItsWay } from '../support/onItsWay.ts';
import { DISTRACTIONS, NEXT_RECORD } from './distractions.ts';
import { isStillThere, noteNextPress, pressAgain } from './finger.ts';
import type { Gust } from './forecast.ts';
import { readNoMore, readOnTheWay } from './reading.ts';
import { TREATMENTS } from './treatments.ts';
import { type End, findFaults } from './verdict.ts';
import { watch } from './watch.ts';

type Steer = Service['steer'];

const TODAY = '2026-06-10';
/** The service puts nothing off for longer. */
const DELAY_S = 6;
/** By then the app has looked for what got no answer, and told what it found. */
const TIME_TO_TELL_S = 12;

/** Gives what people would complain about. */
export async function blow(app: App, service: Steer, gusts: readonly Gust[]): Promise<string[]> {
  for (const day of [TODAY, DAY, NEXT_DAY]) service.removeShifts(MAYA, NORTHFIELD, day);
  for (const { change, distraction } of gusts) {
    change.prepare?.(service);
    if (distraction === NEXT_RECORD) change.prepare?.(service, NEXT_DAY);
  }
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  const { pass, findEnds } = watch(app, service, gusts);

  let arrive: (() => void) | undefined;
  for (const gust of gusts) {
    arrive?.();
    arrive = await press(app, service, gust);
  }
  await readNoMore(app);
  const last = gusts.at(-1) as Gust;
  const { comeBack, minutesAway = 0 } = DISTRACTIONS[last.distraction] ?? {};
  await pass(DELAY_S);
  service.release();
  if (minutesAway) await pass(minutesAway * 60, minutesAway * 60);
  await comeBack?.(app);
  arrive?.();
  await pass(TIME_TO_TELL_S);

  const ends = await findEnds();
  const faults = findFaults(ends);
  if (!last.triesAgain || !(await isStillThere(app))) return faults;
  await pressAgain(app);
  await pass(TIME_TO_TELL_S);
  const isOpen = ({ gust, made }: End, index: number) =>
    made !== ends[index]?.made || (made === 0 && gust === last);
  return [...faults, ...findFaults((await findEnds()).filter(isOpen))];
}

/** Up to where they are elsewhere. Gives what ends the slowness of its call. */
async function press(app: App, service: Steer, { change, treatment, distraction }: Gust) {
  await change.open(app);
  const { leave, isLate } = DISTRACTIONS[distraction] ?? {};
  // Or it might end before they do anything else.
  const letGo = leave && !isLate ? await keepOnItsWay(app, change.path) : undefined;
  const call = { method: 'POST', path: `${change.path.replace('*', '')}*` };
  const arrive = await TREATMENTS[treatment]?.(service, call, app);
  await noteNextPress(app);
  await change.press(app);
  await readOnTheWay(app);
  await leave?.(app, change);
  letGo?.();
  return arrive ?? undefined;
}
