/** A file that somebody chose, as the system's picker describes it. */
export interface PickedFile {
  /** Where it can be read until `dropFile`. */
  uri: string;
  /** Empty when the picker tells none. */
  name: string;
  type?: string;
  /** In bytes. */
  size?: number;
}

export type FileSource = 'document' | 'photo';

export interface Upload {
  address: string;
  headers: Record<string, string>;
  /** Sent in the same form as the file. */
  fields: Record<string, string>;
}

/** What the service answered, also a refusal. */
export interface Downloaded {
  status: number;
  /** False when the person didn't want the file anywhere, or there was none. */
  isTaken: boolean;
}

export interface Download {
  address: string;
  headers: Record<string, string>;
  name: string;
  /** Asked once the file is there: a sheet of the system would open above the PIN screen, and show it. */
  maySheetOpen: () => boolean;
}
