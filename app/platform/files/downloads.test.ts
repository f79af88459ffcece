import { Platform } from 'react-native';
import { addToDownloads } from './downloads';

let mockAnswer = '';
const mockAdd = jest.fn(async () => {});
jest.mock('expo', () => ({
  requireNativeModule: () => ({ isTaken: (name: string) => name === 'report.pdf', add: mockAdd }),
}));
// Where tests look for what a browser lacks.
jest.mock('react-native-web/dist/index', () => ({
  PermissionsAndroid: {
    PERMISSIONS: {},
    RESULTS: { GRANTED: 'granted' },
    request: async () => mockAnswer,
  },
}));

const address = 'file:///cache/report.pdf';

test.each<[string, number, string, string | undefined]>([
  ['Android 10 finds a free name by itself, and asks nobody', 29, 'denied', 'report.pdf'],
  ['Android 9 asks the person, and never replaces a file', 28, 'granted', 'report (1).pdf'],
  ['Android 9 gets no file against the person’s will', 28, 'denied', undefined],
])('%s', async (_, version, answer, name) => {
  mockAdd.mockClear();
  mockAnswer = answer;
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  await addToDownloads(address, 'report.pdf').catch(() => {});
  expect(mockAdd.mock.calls).toEqual(name ? [[address, name]] : []);
});
