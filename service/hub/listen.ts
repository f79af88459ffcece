import type { WebSocket } from 'ws';
import { companyOrRefuse } from '../calls/access.ts';
import type { Account } from '../hospital/people.ts';
import { type GroupName, groupId, type Listener } from '../world/hub.ts';
import type { World } from '../world/world.ts';
import { type Message, MessageType, readMessages, writeMessage } from './protocol.ts';
import { countsOf } from './tellCounts.ts';

/** The app takes a silence of 30 seconds for a lost connection. */
const PING_MS = 10_000;

/** Speaks with one phone until it goes. */
export function listen(socket: WebSocket, account: Account, world: World) {
  const { listeners } = world.hub;
  const write = (message: Message) => socket.send(writeMessage(message));
  const listener: Listener = {
    userKey: account.userKey,
    groups: new Set(),
    send: (target, ...payload) =>
      write({ type: MessageType.invocation, target, arguments: payload }),
    drop: () => socket.terminate(),
    counts: countsOf(world, account),
  };
  const ping = setInterval(() => write({ type: MessageType.ping }), PING_MS);

  const methods: Record<string, (group: GroupName) => void> = {
    addToGroup(group) {
      companyOrRefuse(world, account, group.companyKey);
      listener.groups.add(groupId(group));
    },
    removeFromGroup: (group) => void listener.groups.delete(groupId(group)),
  };

  function answer({ type, protocol, target = '', arguments: given = [], invocationId }: Message) {
    if (protocol) {
      write(protocol === 'json' ? {} : { error: 'Only JSON is spoken here.' });
      listeners.add(listener);
      const { losesAfterMs } = world.hubManners;
      if (losesAfterMs !== undefined) setTimeout(listener.drop, losesAfterMs).unref();
    } else if (type === MessageType.invocation) {
      const error = callMethod(target, given[0] as GroupName);
      if (invocationId) write({ type: MessageType.completion, invocationId, error });
    } else if (type === MessageType.close) {
      socket.close();
    }
  }

  function callMethod(name: string, group: GroupName): string | undefined {
    if (!Object.hasOwn(methods, name)) return `There is no method ${name}.`;
    try {
      methods[name]?.(group);
      return undefined;
    } catch (problem) {
      return String(problem);
    }
  }

  socket.on('message', (data) => {
    for (const message of readMessages(String(data))) answer(message);
  });
  socket.on('close', () => {
    clearInterval(ping);
    listeners.delete(listener);
  });
  socket.on('error', () => socket.terminate());
}
