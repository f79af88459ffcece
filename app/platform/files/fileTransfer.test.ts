// With its ending: the browser has a stand-in under the same name.
import { uploadFile } from './fileTransfer.ts';

jest.mock('@dr.pogodin/react-native-fs', () => ({
  CachesDirectoryPath: '/cache',
  mkdir: async () => {},
  copyFile: async () => {},
  unlink: async () => {},
}));
jest.mock('expo-crypto', () => ({ randomUUID: () => 'folder' }));
jest.mock('expo-file-system', () => ({
  UploadType: { MULTIPART: 1 },
  File: class {
    address: string;
    constructor(mockAddress: string) {
      this.address = mockAddress;
    }

    async upload() {
      // What Android's own addresses may hold: more than a browser's refuse.
      if (/[^\w\-.!~*'();/:@&=+$,%]/.test(this.address)) throw new Error('Illegal character');
      return { status: 200, body: new URL(this.address).pathname };
    }
  },
}));

test.each(['scan[1].pdf', 'Knie 50% größer #2.pdf'])(
  '%s is uploaded from where it lies',
  async (name) => {
    const upload = { address: 'https://api.test/file/upload', headers: {}, fields: {} };
    const { body } = await uploadFile({ uri: 'content://scans/1', name }, upload);
    expect(decodeURIComponent(body)).toBe(`/cache/folder/${name}`);
  },
);
