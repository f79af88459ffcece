import type { Leeway } from './leeway.ts';
import { retell } from './retell.ts';

/** Sparsely: without all that needn't be sent, and otherwise wherever an answer may come otherwise. */
export type VoiceName = 'plainly' | 'sparsely';

export type Voice = { name: VoiceName; seed: number };

/** What the service says in place of its own answer. */
export const tell = ({ name, seed }: Voice, answer: unknown, leeway: Leeway | undefined) =>
  name === 'sparsely' && leeway ? retell(answer, leeway, seed) : answer;
