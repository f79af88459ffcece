import { requireNativeModule } from 'expo';
import { PermissionsAndroid, Platform } from 'react-native';
import { whilePhoneAsks } from '../screen/phoneWindows';
import { findFreeName } from './fileNames';

interface DownloadsModule {
  /** Only before Android 10. */
  isTaken: (name: string) => boolean;
  add: (address: string, name: string) => Promise<void>;
}

/** Android 10: every app may add to the downloads, and each file gets a free name. */
const FREE_DOWNLOADS_VERSION = 29;

/** Puts a copy of the file among Android's downloads, whole or not at all. */
export async function addToDownloads(address: string, name: string): Promise<void> {
  const downloads = requireNativeModule<DownloadsModule>('Downloads');
  if (Number(Platform.Version) >= FREE_DOWNLOADS_VERSION) return downloads.add(address, name);
  await askForDownloads();
  const freeName = await findFreeName(name, async (taken) => downloads.isTaken(taken));
  return downloads.add(address, freeName);
}

async function askForDownloads(): Promise<void> {
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  const answer = await whilePhoneAsks(() =>
    PermissionsAndroid.request(PERMISSIONS.WRITE_EXTERNAL_STORAGE),
  );
  if (answer !== RESULTS.GRANTED) throw new Error('The downloads are closed to the app');
}
