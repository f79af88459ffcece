import { AlertLevel, CommonDismissibleAlert, DismissibleAlert } from 'app/kit';
import {
  chooseFileSource,
  mayPickPhotos,
  type PickedFile,
  pickDocument,
  pickPhoto,
} from 'app/platform/files/filePicker';
import { dropFile } from 'app/platform/files/fileTransfer';
import {
  type FileValidationOptions,
  hasValidExtension,
  MimeType,
  validFileExtensionsForMessages,
} from './state';

const DOCUMENT_TYPES = [
  MimeType.Images,
  'text/*',
  'application/rtf',
  MimeType.Doc,
  MimeType.Docx,
  MimeType.Pdf,
  MimeType.Ppt,
  MimeType.Pptx,
  MimeType.Xls,
  MimeType.Xlsx,
];

export const UPLOAD_FAILED = 'There was an error uploading the file';

export function alertUnableToUpload(reason: string): void {
  DismissibleAlert.alertCompat('Unable to upload', reason, [{ text: 'OK' }]);
}

/** Nothing when the person cancels, or has been told why their file can't be attached. */
export async function chooseFile(limits?: FileValidationOptions): Promise<PickedFile | undefined> {
  const source = await chooseFileSource();
  if (!source) return undefined;
  const file = await (source === 'photo' ? choosePhoto() : chooseDocument());
  const problem = file && findProblem(file, { limits, isPhoto: source === 'photo' });
  if (!problem) return file;
  await discard(file);
  alertUnableToUpload(problem);
  return undefined;
}

/** A copy that stays behind harms nobody: the phone clears such files away itself. */
export const discard = (file: PickedFile) => dropFile(file).catch(() => {});

async function chooseDocument(): Promise<PickedFile | undefined> {
  try {
    const documents = await pickDocument(DOCUMENT_TYPES);
    if (documents?.length === 0) alertUnableToUpload(UPLOAD_FAILED);
    return documents?.[0];
  } catch {
    alertUnableToUpload(UPLOAD_FAILED);
    return undefined;
  }
}

async function choosePhoto(): Promise<PickedFile | undefined> {
  try {
    const mayPick = await mayPickPhotos();
    if (mayPick) return (await pickPhoto())?.[0];
    if (mayPick === undefined) return undefined;
    CommonDismissibleAlert.showAlert(
      'Permission Required',
      'Dozara requires access to photos. Go to settings to allow',
      AlertLevel.Info,
    );
  } catch (error) {
    alertUnableToUpload((error as Error).message);
  }
  return undefined;
}

interface Rules {
  limits?: FileValidationOptions;
  isPhoto: boolean;
}

function findProblem({ name, size = 0 }: PickedFile, { limits = {}, isPhoto }: Rules) {
  const { maxSizeInKb = Infinity, maxNameLength = Infinity } = limits;
  // The picker has made a photo a type that is taken.
  if (!isPhoto && !hasValidExtension(name, validFileExtensionsForMessages)) {
    return 'This file type is not supported';
  }
  if (size > maxSizeInKb * 1000) return 'File size exceeded';
  if (name.length > maxNameLength) return 'Filename length exceeded';
  return undefined;
}
