import { type IncomingMessage, type Server, STATUS_CODES } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { accountOrRefuse } from '../calls/access.ts';
import type { createSteering } from '../steering/steering.ts';
import { type Answer, Refusal } from '../web/answer.ts';
import type { Call } from '../web/call.ts';
import { record } from '../web/callLog.ts';
import type { World } from '../world/world.ts';
import { listen } from './listen.ts';

const PATH = 'signalr-core';

type Steered = Pick<ReturnType<typeof createSteering>, 'isCutOff' | 'keepCall' | 'takeTreatment'>;

/** Takes the phones' WebSockets; gives the function that cuts them all. */
export function serveHub(server: Server, world: World, steered: Steered): () => void {
  const sockets = new Set<Duplex>();
  const webSockets = new WebSocketServer({ noServer: true });

  async function connect(request: IncomingMessage, socket: Duplex, head: Buffer) {
    if (steered.isCutOff()) {
      socket.destroy();
      return;
    }
    const call = readUpgrade(request);
    const recorded = record(call);
    steered.keepCall(recorded);
    const { instead, wait } = steered.takeTreatment(recorded);
    if (instead === 'silence') return;
    if (instead === 'drop') {
      socket.destroy();
      return;
    }
    await wait?.();
    try {
      if (instead) throw new Refusal(instead.status);
      if (call.path !== PATH) throw new Refusal(404);
      const account = accountOrRefuse(call, world);
      recorded.status = 101;
      webSockets.handleUpgrade(request, socket, head, (opened) => listen(opened, account, world));
    } catch (problem) {
      if (!(problem instanceof Refusal)) throw problem;
      recorded.status = problem.answer.status;
      refuse(socket, problem.answer);
    }
  }

  server.on('upgrade', (request, socket, head) => {
    sockets.add(socket);
    socket.on('close', () => sockets.delete(socket));
    socket.on('error', () => socket.destroy());
    connect(request, socket, head).catch((problem) => {
      console.error(problem);
      socket.destroy();
    });
  });

  return () => {
    for (const socket of sockets) socket.destroy();
  };
}

/** A browser can only send its token in the address: here it stands where all calls have it. */
function readUpgrade({ url = '/', headers }: IncomingMessage): Call {
  const { pathname, searchParams: query } = new URL(url, 'http://localhost');
  const token = query.get('access_token');
  query.delete('access_token');
  return {
    method: 'GET',
    path: pathname.slice(1),
    area: 'other',
    query,
    headers: token ? { ...headers, authorization: `Bearer ${token}` } : headers,
    body: Buffer.alloc(0),
  };
}

function refuse(socket: Duplex, { status }: Answer) {
  socket.end(`HTTP/1.1 ${status} ${STATUS_CODES[status]}\r\nConnection: close\r\n\r\n`);
}
