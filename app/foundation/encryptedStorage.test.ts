import { plainStorage } from 'app/platform/device/plainStorage';
import { encryptedStorage } from './encryptedStorage';

const TOKENS = JSON.stringify({ refreshToken: 'secret', name: 'Zoë Åström' });

async function keysOnDisk(): Promise<string[]> {
  return Object.keys(localStorage);
}

test('gives back what was stored, which the disk does not show', async () => {
  await encryptedStorage.setItem('root', TOKENS);

  expect(await encryptedStorage.getItem('root')).toBe(TOKENS);
  const onDisk = await Promise.all((await keysOnDisk()).map((key) => plainStorage.getItem(key)));
  expect(onDisk).toHaveLength(1);
  expect(onDisk[0]).not.toMatch(/secret|Zoë/);

  await encryptedStorage.removeItem('root');
  expect(await encryptedStorage.getItem('root')).toBeNull();
});

test('what is forgotten while it is still being encrypted stays forgotten', async () => {
  const storing = encryptedStorage.setItem('root', TOKENS);
  await Promise.all([storing, encryptedStorage.removeItem('root')]);
  expect(await keysOnDisk()).toEqual([]);
});

test.each(['', 'no record', 'AAAAAAAAAAAAAAAA.AAAAAAAAAAAAAAAAAAAAAAAAAAAA'])(
  'a record that cannot be read ("%s") counts as none and is dropped',
  async (damaged) => {
    await encryptedStorage.setItem('root', TOKENS);
    const [key = ''] = await keysOnDisk();
    await plainStorage.setItem(key, damaged);

    expect(await encryptedStorage.getItem('root')).toBeNull();
    expect(await keysOnDisk()).toEqual([]);
  },
);
