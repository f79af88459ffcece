import { Platform, Share } from 'react-native';
import { closePhoneSheets } from '../screen/phoneSheets';

// With its ending: the browser has a stand-in under the same name, and the types are the same.
const { downloadFile, uploadFile } =
  jest.requireActual<typeof import('./fileTransfer')>('./fileTransfer.ts');

jest.mock('expo-crypto', () => ({ randomUUID: () => 'folder' }));
jest.mock('expo-file-system', () => ({
  UploadType: { MULTIPART: 1 },
  FileMode: {},
  Paths: { cache: 'file:///cache' },
  Directory: class {
    uri: string;
    constructor(...mockParts: string[]) {
      this.uri = mockParts.join('/');
    }
    create() {}
    delete() {}
  },
  File: class {
    uri: string;
    content = '';
    constructor(mockAddress: string) {
      this.uri = mockAddress;
    }
    async copy(copy: { content: string }) {
      copy.content = this.uri;
    }
    static createDownloadTask(mockWords: string) {
      const failure = new Error(`Unable to download: ${mockWords}`);
      const downloadAsync = async () => {
        if (mockWords !== 'complete') throw failure;
        return {};
      };
      return { downloadAsync };
    }
    open() {
      return { readBytes: async () => new Uint8Array(), close() {} };
    }
    async upload() {
      // What Android's own addresses may hold: more than a browser's refuse.
      if (/[^\w\-.!~*'();/:@&=+$,%]/.test(this.uri)) throw new Error('Illegal character');
      return { status: 200, body: `${this.content} from ${new URL(this.uri).pathname}` };
    }
  },
}));

test.each(['scan[1].pdf', 'Knie 50% größer #2.pdf'])(
  '%s is uploaded from where it lies',
  async (name) => {
    const upload = { address: 'https://api.test/file/upload', headers: {}, fields: {} };
    const { body } = await uploadFile({ uri: 'content://scans/1', name }, upload);
    expect(decodeURIComponent(body)).toBe(`content://scans/1 from /cache/folder/${name}`);
  },
);

test.each([
  ['HTTP 401', { status: 401, isTaken: false }],
  ['server returned HTTP 500', { status: 500, isTaken: false }],
  ['The request timed out after 60 s', undefined],
])('a download that ends with “%s”', async (address, outcome) => {
  const download = { address, headers: {}, name: 'scan.pdf', maySheetOpen: () => true };
  expect(await downloadFile(download).catch(() => undefined)).toEqual(outcome);
});

describe('an iPhone asks where the file goes', () => {
  const download = { address: 'complete', headers: {}, name: 'scan.pdf', maySheetOpen: () => true };

  beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'ios'));
  afterEach(() => jest.restoreAllMocks());

  test.each([
    ['to the files', 'com.apple.DocumentManagerUICore.SaveToFiles', true],
    ['to the printer', 'com.apple.UIKit.activity.Print', false],
    ['nowhere', null, false],
  ])('%s', async (_answer, activityType, isTaken) => {
    const action = activityType ? Share.sharedAction : Share.dismissedAction;
    jest.spyOn(Share, 'share').mockResolvedValue({ action, activityType } as never);
    expect(await downloadFile(download)).toEqual({ status: 200, isTaken });
  });

  test('until the lock closes that question, which then has no answer', async () => {
    const share = jest.spyOn(Share, 'share').mockReturnValue(new Promise(() => {}));
    const downloading = downloadFile(download);
    await new Promise((later) => setTimeout(later));
    expect(share).toHaveBeenCalled();
    await closePhoneSheets();
    expect(await downloading).toEqual({ status: 200, isTaken: false });
  });
});
