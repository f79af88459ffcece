import type { Service } from '../../../service/server.ts';
import type { App } from '../../support/app.ts';
import { DAY } from '../../support/changes.ts';
import { NORTHFIELD } from '../../support/names.ts';
import { seen, shifts } from '../../support/visible.ts';
import { isOf, type Side } from './side.ts';

type Steer = Service['steer'];

/** The answer may take a while. */
const LOOKS = 8;

/** They go elsewhere and back. Gives what would mislead them. */
export async function lookAgain(app: App, service: Steer, side: Side): Promise<string[]> {
  const { invitation, isOpen, tab, who } = side;
  await seen(app, tab === 'Messages' ? 'Tab:Requests' : 'Tab:Messages').click();
  await app.letFingerRest();
  await seen(app, `Tab:${tab}`).click();
  const isOver = isOpen?.(service.records(NORTHFIELD, DAY)) === false;
  let isInvited = isOver;
  for (let look = 0; look < LOOKS && isInvited; look++) {
    await app.page.clock.runFor(500);
    isInvited = (await invitation?.(app).first().isVisible()) ?? false;
  }
  return [
    ...(isInvited ? ['the list still invites them'] : []),
    ...(await compareHome(app, service, who)),
  ];
}

/** Whoever has a Home finds there what they work on that day. */
async function compareHome(app: App, service: Steer, who: string): Promise<string[]> {
  const home = seen(app, 'Tab:Home');
  if (!(await home.isVisible())) return [];
  // The second tap leads to its first page, unless a form was begun there.
  for (let tap = 0; tap < 2; tap++) {
    await home.click();
    await app.letFingerRest();
  }
  if (!(await seen(app, 'Header:Home').isVisible())) return [];

  const own = service.records(NORTHFIELD, DAY).shifts.filter(isOf(who));
  const held = nameTasks(own.map(({ task }) => task.abbreviation));
  let shown = '';
  for (let look = 0; look < LOOKS && shown !== held; look++) {
    await app.page.clock.runFor(500);
    shown = nameTasks(await shifts(app, DAY).allInnerTexts());
  }
  return shown === held ? [] : [`they have "${held}", and Home shows "${shown}"`];
}

/** Without cases. */
const nameTasks = (texts: string[]) =>
  texts
    .flatMap((text) => text.match(/\b(EDU|(ED|ICU) [A-Z]+)\b/)?.[0] ?? [])
    .sort()
    .join();
