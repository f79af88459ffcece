import { WebSocket } from 'ws';
import type { Methods } from './stub.ts';

/** What React Native's own `WebSocket` speaks through. */
export function createWebSockets(tell: (event: string, details: object) => void): Methods {
  const sockets = new Map<number, WebSocket>();
  return {
    connect(url: string, protocols: string[] | null, { headers }: { headers: object }, id: number) {
      const socket = new WebSocket(url, protocols ?? [], { headers: { ...headers } });
      sockets.set(id, socket);
      socket.on('open', () => tell('websocketOpen', { id, protocol: socket.protocol }));
      socket.on('message', (data) =>
        tell('websocketMessage', { id, type: 'text', data: String(data) }),
      );
      socket.on('error', ({ message }) => tell('websocketFailed', { id, message }));
      socket.on('close', (code, reason) => {
        sockets.delete(id);
        tell('websocketClosed', { id, code, reason: String(reason) });
      });
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
  };
}
