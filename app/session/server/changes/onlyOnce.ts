import { parseJwt } from 'app/session/auth';
import { type Act, within } from './act';

/** Looks whether a change was made. Undefined: the service can't tell. */
export type Look = () => Promise<boolean | undefined>;

export const look = (wasDone: Look | undefined, act: Act) => within(act, async () => wasDone?.());

/** What mustn't be made twice, as one person does it in one company. */
export const nameFor = ({ idToken, companyKey }: Act, once: string) =>
  [parseJwt(idToken)?.sub, companyKey, once].join(' ');

const onTheirWay = new Map<string, Promise<unknown>>();

/** Whoever has left the page may press again before there is an answer: it's that of the first try. */
export function oneAtATime<Answer>(name: string, make: () => Promise<Answer>): Promise<Answer> {
  const running = onTheirWay.get(name) as Promise<Answer> | undefined;
  if (running) return running;
  const making = make().finally(() => onTheirWay.delete(name));
  onTheirWay.set(name, making);
  return making;
}

/** A try of which nobody heard how it ended. */
interface Unheard {
  wasDone?: Look;
  /** Until then the service may still be at it. */
  openUntil: number;
  /** Sent again it does nothing more. */
  isRepeatable: boolean;
}

const unheard = new Map<string, Unheard>();

export const keepUnheard = (name: string, earlier: Unheard) => void unheard.set(name, earlier);

/** What was answered before then may lack a change of this person that was on its way. */
export const getLatestArrival = () =>
  Math.max(0, ...[...unheard.values()].map(({ openUntil }) => openUntil));

export const isTriedAgain = (name: string) => unheard.has(name);

/**
 * Undefined: nobody can tell yet. Where the service never can, whoever tries again after that time has looked for
 * themselves.
 */
export async function wasDoneEarlier(name: string, act: Act): Promise<boolean | undefined> {
  const earlier = unheard.get(name);
  if (!earlier) return false;
  const { wasDone, openUntil, isRepeatable } = earlier;
  try {
    const isDone = await look(wasDone, act);
    if (!isDone && !isRepeatable && Date.now() < openUntil) return undefined;
    unheard.delete(name);
    return isDone ?? false;
  } catch {
    return isRepeatable ? false : undefined;
  }
}
