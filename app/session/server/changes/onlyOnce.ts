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

/** What nobody knows the end of. */
const unheard = new Map<string, { at: number; wasDone?: Look }>();
/** What the service hasn't done by then, it won't do any more. */
const LONGEST_DELAY_MS = 60_000;

export const keepUnheard = (name: string, wasDone?: Look) =>
  void unheard.set(name, { at: Date.now(), wasDone });

/**
 * Undefined: nobody can tell yet. Where the service never can, whoever tries again after that time has looked for
 * themselves.
 */
export async function wasDoneEarlier(name: string, act: Act): Promise<boolean | undefined> {
  const earlier = unheard.get(name);
  if (!earlier) return false;
  try {
    const isDone = await look(earlier.wasDone, act);
    if (!isDone && Date.now() - earlier.at < LONGEST_DELAY_MS) return undefined;
    unheard.delete(name);
    return isDone ?? false;
  } catch {
    return undefined;
  }
}
