import type { DozaraDate } from 'app/foundation/dates';
import type { ViewProps } from 'react-native';

/** The phones' screen readers know no grids: their days are buttons. */
const GRID: ViewProps = {};
export const gridNamed = (_name: string): ViewProps => GRID;
export const WEEK: ViewProps = {};
export const NO_DAY: ViewProps = {};

export function dayKeys(_showDay?: (day: DozaraDate) => void): object {
  return GRID;
}
