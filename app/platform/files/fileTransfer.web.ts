import { privateFetch } from '../network/privateFetch';
import { recordCall } from '../twin';
import { BEGINNING_LENGTH, isAnswerInPlaceOfFile } from './fileContent';
import { toFileName } from './fileNames';
import type { Download, Downloaded, PickedFile, Upload } from './fileRecords';

const heldFiles = new Map<string, File>();

/** Keeps what the browser's picker gave, until `dropFile`. */
export function holdFile(file: File): PickedFile {
  const uri = `picked:${crypto.randomUUID()}`;
  heldFiles.set(uri, file);
  return { uri, name: file.name, type: file.type, size: file.size };
}

export async function dropFile({ uri }: PickedFile): Promise<void> {
  recordCall('fileTransfer', 'drop');
  heldFiles.delete(uri);
}

export async function uploadFile(
  { uri, name }: PickedFile,
  { address, headers, fields }: Upload,
): Promise<{ status: number; body: string }> {
  const form = new FormData();
  for (const [field, value] of Object.entries(fields)) form.append(field, value);
  form.append('file', heldFiles.get(uri) as File, toFileName(name));
  const response = await privateFetch(address, { method: 'POST', headers, body: form });
  return { status: response.status, body: await response.text() };
}

/** Into the browser's own downloads, which never write over a file. */
export async function downloadFile({ address, headers, name }: Download): Promise<Downloaded> {
  const response = await privateFetch(address, { headers });
  const { status } = response;
  if (status !== 200) return { status, isTaken: false };
  const content = await response.blob();
  if (isAnswerInPlaceOfFile(name, await content.slice(0, BEGINNING_LENGTH).text())) {
    throw new Error('The answer is no file');
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = toFileName(name);
  link.click();
  // The browser has taken hold of the content by then.
  setTimeout(() => URL.revokeObjectURL(link.href));
  return { status, isTaken: true };
}
