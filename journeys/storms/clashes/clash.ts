import type { Service } from '../../../service/server.ts';
import type { App } from '../../support/app.ts';
import { DAY } from '../../support/changes.ts';
import { MAYA, NORTHFIELD, OWEN, PRIYA } from '../../support/names.ts';
import { keepOnItsWay } from '../../support/onItsWay.ts';
import { DISTRACTIONS } from '../distractions.ts';
import { isStillThere, noteNextPress } from '../finger.ts';
import { readNoMore, readOnTheWay } from '../reading.ts';
import { TREATMENTS } from '../treatments.ts';
import { type End, findFaults } from '../verdict.ts';
import { watch } from '../watch.ts';
import { type Clash, HUBS } from './forecastClash.ts';
import { lookAgain } from './lookAgain.ts';
import type { Side } from './side.ts';

type Steer = Service['steer'];

const STEP_S = 2;
const TIME_TO_ARRIVE_S = 6;
/** By then the app has looked for what got no answer, and told what it found. */
const TIME_TO_TELL_S = 14;
/** Lists that are younger aren't asked for again. */
const TIME_TO_AGE_S = 61;

/** Gives what either of the two would complain about. */
export async function clash(
  phoneOf: (email: string) => Promise<App>,
  service: Steer,
  { duo, troubles, first, seconds, hub }: Clash,
): Promise<string[]> {
  for (const email of [MAYA, OWEN, PRIYA]) service.removeShifts(email, NORTHFIELD, DAY);
  duo.prepare?.(service);
  HUBS[hub]?.(service);
  const phones = await Promise.all(
    duo.sides.map(async function openPhone(side, index) {
      const app = await phoneOf(side.who);
      app.expectError(/^WebSocket connection/);
      if (side.who === MAYA) await app.text(NORTHFIELD).click();
      await side.open(app);
      const gust = {
        change: side,
        triesAgain: false,
        ...(troubles[index] as Clash['troubles'][0]),
      };
      return { side, app, gust, ...watch(app, service, [gust]) };
    }),
  );
  type Phone = (typeof phones)[number];

  async function pass(time: number, step = STEP_S) {
    for (let passed = 0; passed < time; passed += step) {
      service.passTime(step * 1000);
      await Promise.all(phones.map(({ live }) => live(step)));
    }
  }
  const arrivals: (() => void)[] = [];
  async function press({ app, side, gust }: Phone) {
    const { leave, isLate } = DISTRACTIONS[gust.distraction] ?? {};
    // Or it might end before they do anything else.
    const letGo = leave && !isLate ? await keepOnItsWay(app, side.path) : undefined;
    const call = { method: 'POST', path: `${side.path}*` };
    const arrive = await TREATMENTS[gust.treatment]?.(service, call, app);
    if (arrive) arrivals.push(arrive);
    await noteNextPress(app);
    await side.press(app);
    await readOnTheWay(app);
    await leave?.(app, side);
    letGo?.();
  }

  const order = first ? phones.toReversed() : phones;
  if (seconds === 0) await Promise.all(order.map(press));
  else {
    for (const phone of order) {
      await press(phone);
      await pass(seconds);
    }
  }
  for (const { app } of phones) await readNoMore(app);
  await pass(TIME_TO_ARRIVE_S);
  service.release();
  const ways = phones.map(({ app, gust }) => ({ app, ...DISTRACTIONS[gust.distraction] }));
  const secondsAway = Math.max(...ways.map(({ minutesAway = 0 }) => minutesAway * 60));
  if (secondsAway) await pass(secondsAway, secondsAway);
  for (const { app, comeBack } of ways) await comeBack?.(app);
  for (const arrive of arrivals) arrive();
  await pass(TIME_TO_TELL_S);

  const faults: string[] = [];
  const note = ({ who }: Side, found: string[]) =>
    faults.push(...found.map((one) => `${who}: ${one}`));
  for (const { side, findEnds } of phones) note(side, findFaults((await findEnds()).map(readPage)));
  await pass(TIME_TO_AGE_S, TIME_TO_AGE_S);
  for (const { side, app } of phones) note(side, await lookAgain(app, service, side));
  for (const phone of phones) {
    if (await wouldPressAgain(phone)) faults.push(...(await pressAgain(phone)));
  }
  return faults;

  /** A form may wait for them, and nobody has told it that there is nothing more to do. */
  async function wouldPressAgain({ app, side }: Phone): Promise<boolean> {
    return side.isOpen?.(service.records(NORTHFIELD, DAY)) === false && (await isStillThere(app));
  }
  async function pressAgain({ side, app, findEnds }: Phone): Promise<string[]> {
    const [before] = await findEnds();
    // They did it themselves.
    if (before?.made) return [];
    await side.press(app);
    await pass(TIME_TO_TELL_S);
    const ends = (await findEnds()).map((end) => ({
      ...readPage(end),
      gust: { ...end.gust, distraction: 'they wait' },
      made: end.made - (before?.made ?? 0),
    }));
    return findFaults(ends).map((one) => `${side.who}, pressing again: ${one}`);
  }
}

/** Some pages say themselves why nothing was done. */
function readPage(end: End): End {
  const { toldThere } = end.gust.change as Side;
  const isTold = toldThere && end.screens.some((one) => one.includes(toldThere));
  return isTold ? { ...end, messages: [...end.messages, `Not done: ${toldThere}`] } : end;
}
