import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { keyOf } from './hospital/keys.ts';
import { type Service, startService } from './server.ts';
import { ask, createBrowser } from './testing/browser.ts';

const NORTHFIELD = keyOf('company', 1);
const TOKYO = keyOf('company', 5);

let service: Service;
before(async () => {
  service = await startService();
});
after(() => service.close());

test('a file comes back as it was sent, and only to people of its company', async () => {
  const [maya, alice] = await Promise.all(
    ['maya.brooks', 'alice.carver'].map((name) =>
      createBrowser(service.url).signIn(`${name}@example.org`),
    ),
  );
  assert(maya && alice);
  const content = Uint8Array.from({ length: 70_000 }, (_, position) => position % 256);
  const body = new FormData();
  body.append('companyKey', NORTHFIELD);
  body.append('file', new File([content], 'Dienstplan März.pdf', { type: 'application/pdf' }));
  const headers = { Authorization: `Bearer ${maya.access_token}` };
  const sent = await fetch(`${service.url}/api/file/upload`, { method: 'POST', headers, body });

  const query = `UploadedAttachmentKey=${await sent.json()}`;
  const download = `file/download?CompanyKey=${NORTHFIELD}&${query}`;
  const answer = await ask(service.url, maya, download);
  assert.equal(answer.headers.get('content-type'), 'application/pdf');
  assert.deepEqual(new Uint8Array(await answer.arrayBuffer()), content);

  const [{ body: recorded } = {}] = service.steer.calls({ path: 'file/upload' });
  assert.deepEqual(recorded, {
    companyKey: NORTHFIELD,
    files: [{ name: 'Dienstplan März.pdf', type: 'application/pdf', bytes: content.length }],
  });
  const elsewhere = `file/download?CompanyKey=${TOKYO}&${query}`;
  assert.equal((await ask(service.url, maya, elsewhere)).status, 403);
  assert.equal((await ask(service.url, alice, elsewhere)).status, 404);
});
