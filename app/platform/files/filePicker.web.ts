import { steered } from '../twin';
import type { FileSource, PickedFile } from './fileRecords';
import { holdFile } from './fileTransfer';

export type { PickedFile };

interface FilePickerAnswer {
  source?: FileSource;
  mayPickPhotos?: boolean;
}

/** Documents, as on Android, unless a test plays an iPhone. */
export async function chooseFileSource(): Promise<FileSource | undefined> {
  return steered<FilePickerAnswer>('filePicker', { source: 'document' }).source;
}

export async function mayPickPhotos(): Promise<boolean | undefined> {
  return steered<FilePickerAnswer>('filePicker', {}).mayPickPhotos ?? true;
}

export const pickPhoto = () => pickDocument(['image/*']);

export function pickDocument(types: string[]): Promise<PickedFile[] | undefined> {
  return new Promise((answer) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = types.join();
    input.oncancel = () => answer(undefined);
    input.onchange = () => answer(Array.from(input.files ?? [], holdFile));
    input.click();
  });
}
