import { randomUUID } from 'expo-crypto';
import { Directory, File, FileMode, Paths, UploadType } from 'expo-file-system';
import { Platform, Share } from 'react-native';
import { inPhoneSheet } from '../screen/phoneSheets';
import { addToDownloads } from './downloads';
import { BEGINNING_LENGTH, isAnswerInPlaceOfFile } from './fileContent';
import { toFileName } from './fileNames';
import type { Download, Downloaded, PickedFile, Upload } from './fileRecords';

/** In the background iOS would go on trying for days, and never say that it failed. */
const sessionType = 'foreground';

/** Gives the service's answer, also a refusal; fails when there is none. */
export function uploadFile(
  { uri, name, type }: PickedFile,
  { address, headers, fields }: Upload,
): Promise<{ status: number; body: string }> {
  return inFolderOfItsOwn(async (folder) => {
    // The service is told the name that the file has on the phone, and pickers change it. What lies in a
    // cloud may also be longer or shorter than it says.
    const copy = fileIn(folder, toFileName(name));
    await new File(uri).copy(copy);
    return copy.upload(address, {
      uploadType: UploadType.MULTIPART,
      fieldName: 'file',
      mimeType: type,
      headers,
      parameters: fields,
      sessionType,
    });
  });
}

/** iOS hands over a copy of what was picked; on Android it is the person's own file. */
export async function dropFile({ uri }: PickedFile): Promise<void> {
  if (uri.startsWith('file:')) new File(uri).delete();
}

/**
 * Puts the file where the person finds it: among Android's downloads, or on iOS wherever they say. It fails when
 * something else comes in place of the file, and leaves nothing behind.
 */
export function downloadFile(download: Download): Promise<Downloaded> {
  const { name, maySheetOpen } = download;
  return inFolderOfItsOwn(async (folder) => {
    const fileName = toFileName(name);
    const file = fileIn(folder, fileName);
    const status = await fetchInto(file, download);
    if (status !== 200) return { status, isTaken: false };
    if (isAnswerInPlaceOfFile(name, await readBeginning(file))) {
      throw new Error('The answer is no file');
    }
    if (Platform.OS === 'ios') {
      return { status, isTaken: maySheetOpen() && (await share(file, fileName)) };
    }
    await addToDownloads(file.uri, fileName);
    return { status, isTaken: true };
  });
}

/** Gives the answer's status, of which the library tells only in the words of an error. */
async function fetchInto(file: File, { address, headers }: Download): Promise<number> {
  try {
    // `downloadFileAsync` would give up on Android after ten seconds of silence.
    await File.createDownloadTask(address, file, { headers, sessionType }).downloadAsync();
    return 200;
  } catch (error) {
    const [, status] = /HTTP (\d{3})/.exec(String(error)) ?? [];
    if (status) return Number(status);
    throw error;
  }
}

async function inFolderOfItsOwn<Result>(work: (folder: Directory) => Promise<Result>) {
  const folder = new Directory(Paths.cache, randomUUID());
  folder.create();
  try {
    return await work(folder);
  } finally {
    try {
      folder.delete();
    } catch {
      // The work is done all the same, and the phone clears its cache.
    }
  }
}

/** Left to itself, the library would make addresses that Android refuses, as of "scan[1].pdf". */
const fileIn = ({ uri }: Directory, fileName: string) =>
  new File(`${uri.replace(/\/$/, '')}/${encodeURIComponent(fileName)}`);

async function readBeginning(file: File): Promise<string> {
  const handle = file.open(FileMode.ReadOnly);
  try {
    return new TextDecoder().decode(await handle.readBytes(BEGINNING_LENGTH));
  } finally {
    handle.close();
  }
}

const AMONG_FILES = 'com.apple.DocumentManagerUICore.SaveToFiles';

/** True: it lies among the phone's files now. It may also be copied, printed or sent, which saves nothing. */
async function share({ uri: url }: File, title: string): Promise<boolean> {
  const options = {
    subject: title,
    excludedActivityTypes: ['com.apple.UIKit.activity.SaveToCameraRoll'],
  };
  const answer = await inPhoneSheet(() => Share.share({ url, title }, options));
  return answer?.activityType === AMONG_FILES;
}
