import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { setTimeout as sleep } from 'node:timers/promises';
import {
  HttpTransportType,
  type HubConnection,
  HubConnectionBuilder,
  LogLevel,
} from '@microsoft/signalr';
import { keyOf } from '../hospital/keys.ts';
import { type Service, startService } from '../server.ts';
import { ask, createBrowser, type Tokens } from '../testing/browser.ts';

const NORTHFIELD = keyOf('company', 1);
const HOSPITAL = 'Northfield General Hospital';
const OWEN = 'owen.pratt@example.org';

let service: Service;
let tokens: Tokens;
let connection: HubConnection;
let heard: unknown[][];

function connect(token = tokens.access_token) {
  const made = new HubConnectionBuilder()
    .withUrl(`${service.url}/signalr-core`, {
      skipNegotiation: true,
      transport: HttpTransportType.WebSockets,
      accessTokenFactory: () => token,
    })
    .withAutomaticReconnect([0])
    .configureLogging(LogLevel.None)
    .build();
  for (const event of ['BadgeCountsChanged', 'GroupMessageUpdated']) {
    made.on(event, (...payload) => heard.push([event, ...payload]));
  }
  return made;
}

before(async () => {
  service = await startService({ clock: '2027-03-10T15:30:00Z' });
  tokens = await createBrowser(service.url).signIn(OWEN);
});
beforeEach(async () => {
  service.steer.reset();
  await connection?.stop();
  heard = [];
  connection = connect();
  await connection.start();
});
after(async () => {
  await connection.stop();
  await service.close();
});

async function hears(expected: unknown[][]) {
  for (let tries = 0; tries < 40 && heard.length < expected.length; tries++) await sleep(50);
  assert.deepEqual(heard, expected);
  heard = [];
}

test('a person hears when what waits for them changes, and only then', async () => {
  const userKey = service.steer.notices(OWEN, HOSPITAL)[0]?.userKey;
  const change = [['BadgeCountsChanged', NORTHFIELD, userKey]];

  const key = service.steer.addNotice(OWEN, HOSPITAL, { type: 50, title: 'Flu shots' });
  await hears(change);
  service.steer.addNotice('maya.brooks@example.org', HOSPITAL, { type: 50, title: 'Flu shots' });
  await sleep(150);
  await hears([]);
  const body = { CompanyKey: NORTHFIELD, NotificationCenterItemKey: key };
  await ask(service.url, tokens, 'notification/read', { companyKey: NORTHFIELD, body });
  await hears(change);
});

test('a group hears its messages until it is left, and forgets whoever lost the connection', async () => {
  const group = { groupPrefix: 'devtools', companyKey: NORTHFIELD };
  const message = [['GroupMessageUpdated']];
  const send = () => service.steer.sendToHubGroup('devtools', HOSPITAL, 'GroupMessageUpdated');

  await connection.invoke('addToGroup', group);
  send();
  await hears(message);
  await connection.invoke('removeFromGroup', group);
  assert.deepEqual(service.steer.hubConnections(OWEN), [[]]);

  await connection.invoke('addToGroup', group);
  const reconnected = new Promise<unknown>((resolve) => connection.onreconnected(resolve));
  service.steer.dropHubConnections();
  await reconnected;
  assert.deepEqual(service.steer.hubConnections(OWEN), [[]]);
});

test('nobody joins the group of a company that is not theirs', async () => {
  const group = { groupPrefix: 'devtools', companyKey: keyOf('company', 99) };
  await assert.rejects(connection.invoke('addToGroup', group));
});

test('only a valid token opens a connection', async () => {
  await assert.rejects(connect('none').start());
  service.steer.expireAccessTokens();
  await assert.rejects(connect().start());
  const statuses = service.steer.calls({ path: 'signalr-core' }).map(({ status }) => status);
  assert.deepEqual(statuses, [101, 401, 401]);
});
