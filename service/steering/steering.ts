import type { VoiceName } from '../voice/voice.ts';
import type { RecordedCall } from '../web/callLog.ts';
import type { World } from '../world/world.ts';
import { createAnswerSteering } from './answers.ts';
import type { WorldOptions } from './createWorld.ts';
import { createDataSteering } from './data.ts';
import { isMeant, type Match } from './match.ts';

const MOST_CALLS_KEPT = 10_000;

/** Everything that tests and developers can ask of the service, over HTTP or as functions. */
export function createSteering(world: World) {
  const answers = createAnswerSteering();
  const data = createDataSteering(world);
  let calls: RecordedCall[] = [];

  const steering = {
    ...answers.steering,
    ...data,
    /** The calls received since the start or `clearCalls`, oldest first. */
    calls: (match: Match = {}) => calls.filter((call) => isMeant(match, call)),
    clearCalls() {
      calls = [];
    },
    /** As another service would, which begins anew with keys of its own. `reset` ends it. */
    speak(voice: VoiceName, seed?: number) {
      steering.reset({ voice, seed });
    },
    reset(options: WorldOptions = {}) {
      answers.steering.answerNormally();
      data.reset(options);
      calls = [];
    },
  };

  return {
    steering,
    takeTreatment: answers.takeTreatment,
    isCutOff: answers.isCutOff,
    keepCall(call: RecordedCall) {
      calls.push(call);
      if (calls.length > MOST_CALLS_KEPT) calls.shift();
    },
  };
}

export type Steering = ReturnType<typeof createSteering>['steering'];
