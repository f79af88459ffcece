/** A chosen file, as the form or message that it goes with keeps it. */
export interface FileAttachment {
  /** The same while it is uploaded and after. Two files may share a name. */
  id: string;
  name: string;
  filename: string;
  /** Gone once the upload has ended. */
  filepath: string;
  filetype?: string;
  /** In bytes; 0 when the picker doesn't say. */
  filesize: number;
  isUploading: boolean;
  /** Under this the service keeps the file, and messages and forms name it. */
  uploadedAttachmentKey?: string;
}

export enum VirusScanStatus {
  Pending = 0,
  /** Free of viruses: only now it can be downloaded. */
  Promoted = 1,
  Quarantine = 2,
}

export enum FilePickerMode {
  Single = 0,
}

export interface FileValidationOptions {
  /** Of 1,000 bytes each. */
  maxSizeInKb?: number;
  maxNameLength?: number;
}

export const FileValidationOptionSets = {
  Default: { maxSizeInKb: 28_600, maxNameLength: 255 },
} satisfies Record<string, FileValidationOptions>;

/** False once an upload has failed: nothing is left then that could be sent. */
export function isAttached({
  isUploading,
  uploadedAttachmentKey,
}: Pick<FileAttachment, 'isUploading' | 'uploadedAttachmentKey'>): boolean {
  return isUploading || Boolean(uploadedAttachmentKey);
}
