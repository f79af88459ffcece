import { type Answer, json } from '../web/answer.ts';
import type { Call } from '../web/call.ts';
import type { Steering } from './steering.ts';

/** POST /steer/<function> with its arguments as a JSON list; GET /steer names the functions. */
export function answerSteering(steering: Steering, call: Call): Answer {
  const name = call.path.replace(/^steer\/?/, '');
  const functions = steering as unknown as Record<string, (...given: unknown[]) => unknown>;
  if (!name) return json(Object.keys(functions));
  if (!Object.hasOwn(functions, name)) return json({ Message: `No function ${name}` }, 404);
  try {
    const given = call.body.length ? JSON.parse(call.body.toString()) : [];
    return json(functions[name]?.(...given));
  } catch (problem) {
    return json({ Message: String(problem) }, 400);
  }
}
