import { createServer, type IncomingMessage, type ServerResponse, STATUS_CODES } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { answerApi } from './api.ts';
import { createCountTeller } from './hub/tellCounts.ts';
import { serveHub } from './hub/upgrade.ts';
import { createIdentity } from './identity/identity.ts';
import { answerSite } from './site.ts';
import { createWorld, type WorldOptions } from './steering/createWorld.ts';
import { answerSteering } from './steering/http.ts';
import { createSteering, type Steering } from './steering/steering.ts';
import { type Answer, html, send } from './web/answer.ts';
import { type Call, readCall } from './web/call.ts';
import { record } from './web/callLog.ts';
import { allowOtherPorts, answerPreflight, isPreflight } from './web/cors.ts';

export type Service = {
  /** Such as "http://localhost:4100", without a slash at the end. */
  url: string;
  steer: Steering;
  close: () => Promise<void>;
};

type ServiceOptions = WorldOptions & {
  /** Any free one unless given. */
  port?: number;
  /** Where sign-ins outlive a restart; without it they end with the service. */
  signInsFile?: string;
  /** Calls take so many milliseconds to arrive, and their answers as many to get back. */
  distance?: number;
};

const failure = (status: number) => html(`<h1>${STATUS_CODES[status]}</h1>`, status);

export async function startService({
  port = 0,
  signInsFile,
  distance = 0,
  ...options
}: ServiceOptions = {}): Promise<Service> {
  const server = createServer();
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  const url = `http://localhost:${(server.address() as AddressInfo).port}`;

  const world = createWorld(url, options);
  const steered = createSteering(world);
  const answerIdentity = createIdentity(world, signInsFile);
  const cutHub = serveHub(server, world, steered);
  const tellCountsSoon = createCountTeller(world);
  const steer = afterEach(steered.steering, tellCountsSoon);

  async function handle(request: IncomingMessage, response: ServerResponse) {
    const isSteering = request.url?.startsWith('/steer');
    if (steered.isCutOff() && !isSteering) return request.socket.destroy();
    allowOtherPorts(request, response);
    if (isPreflight(request)) return answerPreflight(request, response);

    const call = await readCall(request);
    if (isSteering) return send(response, answerSteering(steer, call));
    if (distance) await sleep(distance);

    const recorded = record(call);
    steered.keepCall(recorded);
    response.once('finish', () => {
      recorded.status = response.statusCode;
    });

    const { instead, lostAs, putOff, wait, sent } = steered.takeTreatment(recorded);
    if (instead === 'silence') return;
    if (instead === 'drop') return request.socket.destroy();
    // What the app gets late is what was true when it asked.
    const answer = instead ?? (putOff ? putOff(() => answerNow(call)) : answerNow(call));
    // Whoever asks for messages has read them.
    tellCountsSoon();
    await wait?.();
    if (distance) await sleep(distance);
    if (lostAs) send(response, failure(lostAs));
    else if (answer) send(response, answer);
    else await answerIdentity(call, request, response);
    sent?.();
  }

  /** Nothing for the issuer, which writes its answers itself. */
  function answerNow(call: Call): Answer | undefined {
    switch (call.area) {
      case 'api':
        return answerApi(call, world);
      case 'site':
      case 'portal':
        return answerSite(call, world);
      case 'identity':
        return undefined;
      case 'steer':
      case 'other':
        return html('<h1>Not Found</h1>', 404);
    }
  }

  server.on('request', (request, response) => {
    handle(request, response).catch((problem) => {
      if (!request.socket.destroyed) console.error(problem);
      response.destroy();
    });
  });

  return {
    url,
    steer,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
        cutHub();
      }),
  };
}

/** The same functions, each followed by what there is to do after it. */
const afterEach = (steering: Steering, run: () => void): Steering =>
  Object.fromEntries(
    Object.entries(steering).map(([name, steer]) => [
      name,
      (...given: unknown[]) => {
        const result = (steer as (...given: unknown[]) => unknown)(...given);
        run();
        return result;
      },
    ]),
  ) as unknown as Steering;
