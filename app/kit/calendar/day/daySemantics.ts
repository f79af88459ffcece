import type { DozaraDate } from 'app/foundation/dates';
import type { ViewProps } from 'react-native';

/** The phones' screen readers know no grids: their days are buttons. */
export const GRID: ViewProps = {};
export const WEEK: ViewProps = {};
export const NO_DAY: ViewProps = {};

export function dayKeys(_showDay?: (day: DozaraDate) => void): object {
  return GRID;
}
