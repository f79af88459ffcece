export interface Position {
  latitude: number;
  longitude: number;
  /** How far off it may be, in metres. */
  accuracy: number;
}

/** Why there is no position, in the numbers that phones and the service use. */
export enum PositionFailure {
  NotAllowed = 1,
  NotAvailable = 2,
  TimedOut = 3,
}

export type PositionAnswer =
  | { position: Position }
  | {
      failure: PositionFailure;
      /** For all apps: only the phone's settings can change it. */
      isSwitchedOff?: boolean;
    };

/** A position that is no older than this is as good as a new one. */
export const POSITION_AGE_MS = 5 * 60_000;
export const POSITION_TIMEOUT_MS = 10_000;
