import * as storage from 'app/foundation/encryptedStorage';

const signIn = { state: 'state-1', nonce: 'nonce-1', codeVerifier: 'verifier-1' };

/** As after a start of the app. The key of the storage outlives it too, but not the page of a test. */
function openApp(): typeof import('./begunSignIns') {
  jest.resetModules();
  jest.doMock('app/foundation/encryptedStorage', () => storage);
  return require('./begunSignIns');
}

test('a sign-in outlives the app that began it, unreadable for others, and ends once', async () => {
  await openApp().keepBegunSignIn(signIn);
  expect(JSON.stringify(localStorage)).not.toMatch(/verifier-1|state-1/);

  const { isSignInBegun, takeBegunSignIn } = openApp();
  expect(await isSignInBegun('another')).toBe(false);
  const taken = await Promise.all(['state-1', 'state-1'].map(takeBegunSignIn));
  expect(taken).toEqual([expect.objectContaining(signIn), undefined]);
  expect(await openApp().isSignInBegun('state-1')).toBe(false);
});

test('a disk that fails keeps nobody from signing in', async () => {
  const { keepBegunSignIn, takeBegunSignIn } = openApp();
  await keepBegunSignIn(signIn);
  const disk = jest.spyOn(Storage.prototype, 'removeItem').mockImplementation(() => {
    throw new Error('The disk is full');
  });
  expect(await takeBegunSignIn('state-1')).toMatchObject(signIn);
  disk.mockRestore();
});
