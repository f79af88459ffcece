import { setTimeout as sleep } from 'node:timers/promises';
import { type Answer, html, json } from '../web/answer.ts';
import type { Match } from './match.ts';
import { createRules, type Times } from './rules.ts';

const TIME_TO_ARRIVE_MS = 50;

/** Steering of single answers. Each treats the next matching call, unless `times` says more. */
export function createAnswerSteering() {
  const rules = createRules();
  let isCutOff = false;
  let held: (() => void)[] = [];

  const heldAnswer = () => new Promise<void>((release) => held.push(release));
  const putOff = (work: () => void) => void held.push(work);

  const steering = {
    /** Answers with this status; a text goes out as an HTML page, anything else as JSON. */
    answer(match: Match, status: number, body?: unknown, times: Times = 1) {
      const answer: Answer =
        typeof body === 'string' ? html(body, status) : { ...json(body), status };
      rules.add(match, times, () => ({ instead: answer }));
    },
    delay(match: Match, milliseconds: number, times: Times = 1) {
      rules.add(match, times, () => ({ wait: () => sleep(milliseconds) }));
    },
    /** Cuts the connection without an answer. */
    drop(match: Match, times: Times = 1) {
      rules.add(match, times, () => ({ instead: 'drop' }));
    },
    /**
     * The service does what it was asked, at once or only at `release`; a gateway on the way has given up on
     * its answer, or the service itself fails to make one.
     */
    lose(match: Match, times: Times = 1, { status = 504, isLate = false } = {}) {
      rules.add(match, times, () => ({ lostAs: status, putOff: isLate ? putOff : undefined }));
    },
    /** Never answers. */
    silence(match: Match, times: Times = 1) {
      rules.add(match, times, () => ({ instead: 'silence' }));
    },
    /** Keeps the answer, as it is when the call comes, until `release`. A single one that comes later isn't kept. */
    hold(match: Match, times: Times = 1) {
      let isOver = false;
      if (times === 1) {
        held.push(() => {
          isOver = true;
        });
      }
      rules.add(match, times, () => (isOver ? {} : { wait: heldAnswer }));
    },
    release() {
      for (const release of held) release();
      held = [];
    },
    /** Of the next two matching calls the second is answered first. */
    swap(match: Match) {
      const overtaken = Promise.withResolvers<void>();
      held.push(overtaken.resolve);
      // Two answers sent at once could still arrive in either order.
      const wait = () => overtaken.promise.then(() => sleep(TIME_TO_ARRIVE_MS));
      rules.add(match, 1, () => ({ wait }));
      rules.add(match, 1, () => ({ sent: overtaken.resolve }));
    },
    /** As if the service could not be reached at all, until switched off again. */
    cutOff(isOff = true) {
      isCutOff = isOff;
    },
    /** Every call is answered normally again. */
    answerNormally() {
      rules.clear();
      steering.release();
      isCutOff = false;
    },
  };

  return { steering, takeTreatment: rules.take, isCutOff: () => isCutOff };
}
