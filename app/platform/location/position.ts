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

/** A vaguer one, of the mobile network, may lie far from the door at which the person stands. */
export const EXACT_METRES = 100;

/** A position that is no older than this is as good as a new one. */
const POSITION_AGE_MS = 5 * 60_000;

let doubtedAt = 0;

/** Somebody was refused because of where they are: from now on the phone has to find out anew. */
export function doubtPosition(): void {
  doubtedAt = Date.now();
}

/** How old a position may be to be sent, in milliseconds. */
export const oldestPosition = () => Math.min(POSITION_AGE_MS, Date.now() - doubtedAt);

export const POSITION_TIMEOUT_MS = 10_000;
