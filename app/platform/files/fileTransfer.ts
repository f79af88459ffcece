import * as Files from '@dr.pogodin/react-native-fs';
import { randomUUID } from 'expo-crypto';
import { File, UploadType } from 'expo-file-system';
import { PermissionsAndroid, Platform, Share } from 'react-native';
import { whilePhoneAsks } from '../screen/phoneWindows';
import { BEGINNING_LENGTH, isAnswerInPlaceOfFile } from './fileContent';
import { findFreeName, toFileName } from './fileNames';
import type { Download, PickedFile, Upload } from './fileRecords';

/** Android 11: every app may put new files among the downloads. */
const FREE_DOWNLOADS_VERSION = 30;

/** Gives the service's answer, also a refusal; fails when there is none. */
export function uploadFile(
  { uri, name, type }: PickedFile,
  { address, headers, fields }: Upload,
): Promise<{ status: number; body: string }> {
  return inFolderOfItsOwn(async (folder) => {
    // The service is told the name that the file has on the phone, and pickers change it. What lies in a
    // cloud may also be longer or shorter than it says.
    const fileName = toFileName(name);
    await Files.copyFile(toPath(uri), `${folder}/${fileName}`);
    return new File(toAddress(folder, fileName)).upload(address, {
      uploadType: UploadType.MULTIPART,
      fieldName: 'file',
      mimeType: type,
      headers,
      parameters: fields,
      // In the background iOS would go on trying for days, and never say that it failed.
      sessionType: 'foreground',
    });
  });
}

/** iOS hands over a copy of what was picked; on Android it is the person's own file. */
export async function dropFile({ uri }: PickedFile): Promise<void> {
  if (uri.startsWith('file:')) await Files.unlink(toPath(uri));
}

/**
 * Puts the file where the person finds it: among Android's downloads, or on iOS wherever they say. False
 * when they don't want it anywhere. It fails on any answer but the file, and leaves nothing behind.
 */
export function downloadFile({ address, headers, name, maySheetOpen }: Download): Promise<boolean> {
  return inFolderOfItsOwn(async (folder) => {
    const fileName = toFileName(name);
    await File.downloadFileAsync(address, new File(toAddress(folder, fileName)), { headers });
    const path = `${folder}/${fileName}`;
    // On Android reading an empty file fails.
    const { size } = await Files.stat(path);
    const beginning = size > 0 ? await Files.read(path, BEGINNING_LENGTH) : '';
    if (isAnswerInPlaceOfFile(name, beginning)) throw new Error('The answer is no file');
    if (Platform.OS === 'ios') return maySheetOpen() && share(folder, fileName);
    await copyToDownloads(path, fileName);
    return true;
  });
}

async function inFolderOfItsOwn<Result>(work: (folder: string) => Promise<Result>) {
  const folder = `${Files.CachesDirectoryPath}/${randomUUID()}`;
  await Files.mkdir(folder);
  try {
    return await work(folder);
  } finally {
    await Files.unlink(folder).catch(() => {});
  }
}

/** Android's "content:" addresses are no paths, and are read as they stand. */
function toPath(uri: string): string {
  return uri.startsWith('file:') ? decodeURIComponent(uri.replace('file://', '')) : uri;
}

/** Left to itself, the library would make addresses that Android refuses, as of "scan[1].pdf". */
const toAddress = (folder: string, fileName: string) =>
  `file://${folder}/${encodeURIComponent(fileName)}`;

async function share(folder: string, title: string): Promise<boolean> {
  const { action } = await Share.share(
    { url: toAddress(folder, title), title },
    { subject: title, excludedActivityTypes: ['com.apple.UIKit.activity.SaveToCameraRoll'] },
  );
  return action === Share.sharedAction;
}

async function copyToDownloads(source: string, fileName: string): Promise<void> {
  if (Number(Platform.Version) < FREE_DOWNLOADS_VERSION) await askForDownloads();
  const pathOf = (name: string) => `${Files.DownloadDirectoryPath}/${name}`;
  const target = pathOf(await findFreeName(fileName, (name) => Files.exists(pathOf(name))));
  try {
    await Files.copyFile(source, target);
  } catch (error) {
    await Files.unlink(target).catch(() => {});
    throw error;
  }
  // Lists of files show it only now.
  await Files.scanFile(target);
}

async function askForDownloads(): Promise<void> {
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  const answer = await whilePhoneAsks(() =>
    PermissionsAndroid.request(PERMISSIONS.WRITE_EXTERNAL_STORAGE),
  );
  if (answer !== RESULTS.GRANTED) throw new Error('The downloads are closed to the app');
}
