import type { Steering } from './steering/steering.ts';

export type { Match } from './steering/match.ts';
export type { RecordedCall } from './web/callLog.ts';

/** The steering of a service that runs in another process: the same functions, each gives a promise. */
export type RemoteSteering = {
  [Name in keyof Steering]: (
    ...given: Parameters<Steering[Name]>
  ) => Promise<ReturnType<Steering[Name]>>;
};

export function steerService(url = 'http://localhost:4100'): RemoteSteering {
  return new Proxy({} as RemoteSteering, {
    get: (_, name) => {
      // A value with `then` would be taken for a promise.
      if (typeof name !== 'string' || name === 'then') return undefined;
      return (...given: unknown[]) => ask(`${url}/steer/${name}`, given);
    },
  });
}

async function ask(address: string, given: unknown[]) {
  const response = await fetch(address, { method: 'POST', body: JSON.stringify(given) });
  if (response.status === 204) return undefined;
  const answer = (await response.json()) as { Message: string };
  if (!response.ok) throw new Error(answer.Message);
  return answer;
}
