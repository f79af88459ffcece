import { configureReachability, watchNetwork } from './reachability';

// Behind a firewall that blocks Android's own checks, it says this of a good network.
const mockState = { type: 'wifi', isConnected: true, isInternetReachable: false };

jest.mock('@react-native-community/netinfo', () => ({
  configure() {},
  fetch: async () => mockState,
  addEventListener: (listen: (state: object) => void) => listen(mockState),
}));

test("the service's own answer counts, whatever Android thinks of the network", async () => {
  globalThis.fetch = async () => new Response();
  const seen: (boolean | null)[] = [];
  watchNetwork(({ isInternetReachable }) => seen.push(isInternetReachable));
  configureReachability({
    url: 'https://api.test/ping',
    secondsBetweenChecksWhileUnreachable: 5,
    secondsBetweenChecksWhileReachable: 300,
    timeoutInSeconds: 60,
  });
  await new Promise((resolve) => setTimeout(resolve));
  expect(seen).toEqual([null, true]);
});
