test('a browser that names its kind of connection tells when the network is back', async () => {
  const online = jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  Object.assign(navigator, { connection: new EventTarget() });
  globalThis.fetch = async () => new Response();
  const { configureReachability, watchNetwork } = await import('./reachability');
  const seen: (boolean | null)[] = [];
  configureReachability({
    url: 'https://api.test/ping',
    secondsBetweenChecksWhileUnreachable: 5,
    secondsBetweenChecksWhileReachable: 300,
    timeoutInSeconds: 60,
  });
  const stop = watchNetwork(({ isInternetReachable }) => seen.push(isInternetReachable));
  await new Promise((resolve) => setTimeout(resolve));
  expect(seen.at(-1)).toBe(false);

  online.mockReturnValue(true);
  window.dispatchEvent(new Event('online'));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(seen.at(-1)).toBe(true);
  stop();
});

test('one lost answer is no lost connection', async () => {
  const answer = jest.fn(async () => new Response());
  globalThis.fetch = answer;
  const { checkNetworkNow, watchNetwork } = await import('./reachability');
  const seen: (boolean | null)[] = [];
  const stop = watchNetwork(({ isInternetReachable }) => seen.push(isInternetReachable));
  answer.mockRejectedValueOnce(new TypeError('The network connection was lost.'));
  checkNetworkNow();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([answer.mock.calls.length, seen.at(-1), seen.includes(false)]).toEqual([2, true, false]);
  stop();
});

test('whoever takes up the phone again waits for no pause', async () => {
  const { checkNetworkNow, watchNetwork } = await import('./reachability');
  const seen: (boolean | null)[] = [];
  const stop = watchNetwork(({ isInternetReachable }) => seen.push(isInternetReachable));
  globalThis.fetch = async () => new Response(null, { status: 503 });
  checkNetworkNow();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(seen.at(-1)).toBe(false);

  globalThis.fetch = async () => new Response();
  document.dispatchEvent(new Event('visibilitychange'));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(seen.at(-1)).toBe(true);
  stop();
});
