import type { PressableProps, ViewProps } from 'react-native';

/** Days are buttons to the phones' screen readers, which know no grids. */
const DAY: PressableProps = { accessibilityRole: 'button' };

export const GRID: ViewProps = {};
export const WEEK: ViewProps = {};
export const OFF_SCREEN: ViewProps = { 'aria-hidden': true };

export function dayProps(_dayKey: string, _isTabStop: boolean): PressableProps {
  return DAY;
}

export function dayKeys(_turnPage?: (direction: 1 | -1) => void): object {
  return GRID;
}
