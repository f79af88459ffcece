import { isTablet, lockToPortrait } from 'app/platform/screen';
import { Log } from './log';

/** Tablets turn freely. */
export function lockOrientationOnPhones(): void {
  if (isTablet()) return;
  lockToPortrait().catch((error) => Log.warn(error, { logTag: 'Orientation' }));
}
