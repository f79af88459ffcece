import { FontAwesomeIconNames } from 'app/kit';

export enum MimeType {
  Audio = 'audio/*',
  Csv = 'text/csv',
  Doc = 'application/msword',
  Docx = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  Images = 'image/*',
  Pdf = 'application/pdf',
  PlainText = 'text/plain',
  Ppt = 'application/vnd.ms-powerpoint',
  Pptx = 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  Video = 'video/*',
  Xls = 'application/vnd.ms-excel',
  Xlsx = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  Zip = 'application/zip',
}

/** What the service takes, and gives back. */
export const validFileExtensionsForMessages = [
  '.bmp',
  '.jpg',
  '.jpeg',
  '.png',
  '.gif',
  '.doc',
  '.docx',
  '.rtf',
  '.pdf',
  '.txt',
  '.xls',
  '.xlsx',
  '.ppt',
  '.pps',
  '.pptx',
] as const;

const mimeTypes: Record<string, MimeType> = {
  '.png': MimeType.Images,
  '.jpg': MimeType.Images,
  '.jpeg': MimeType.Images,
  '.gif': MimeType.Images,
  '.bmp': MimeType.Images,
  '.pdf': MimeType.Pdf,
  '.ppt': MimeType.Ppt,
  '.pptx': MimeType.Pptx,
  '.csv': MimeType.Csv,
  '.xls': MimeType.Xls,
  '.xlsx': MimeType.Xlsx,
  '.doc': MimeType.Doc,
  '.docx': MimeType.Docx,
};

const icons: Record<string, FileIconName> = {
  [MimeType.Images]: FontAwesomeIconNames.FileImage,
  [MimeType.Pdf]: FontAwesomeIconNames.FilePdf,
  [MimeType.Ppt]: FontAwesomeIconNames.FilePowerpoint,
  [MimeType.Pptx]: FontAwesomeIconNames.FilePowerpoint,
  [MimeType.Csv]: FontAwesomeIconNames.FileCsv,
  [MimeType.Xls]: FontAwesomeIconNames.FileExcel,
  [MimeType.Xlsx]: FontAwesomeIconNames.FileExcel,
};

type FileIconName = (typeof FontAwesomeIconNames)[
  | 'FileImage'
  | 'FilePdf'
  | 'FilePowerpoint'
  | 'FileCsv'
  | 'FileExcel'
  | 'FileAlt'];

/** With its dot; the whole name when it has none. */
function getExtensionFromFileName(fileName: string): string {
  return fileName.slice(Math.max(0, fileName.lastIndexOf('.')));
}

export function getMimeTypeFromFileName(fileName: string): MimeType {
  return mimeTypes[getExtensionFromFileName(fileName)] ?? MimeType.PlainText;
}

/** Letter case doesn't count, in any language: a Turkish phone makes another letter of the I in ".GIF". */
export function hasValidExtension(fileName: string, extensions: readonly string[]): boolean {
  return extensions.includes(getExtensionFromFileName(fileName).toLowerCase());
}

export function getFileTypeIconByType(mimeType: string): FileIconName {
  return icons[mimeType] ?? FontAwesomeIconNames.FileAlt;
}
