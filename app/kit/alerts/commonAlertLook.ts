import type { TextStyle } from 'react-native';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';

export enum AlertLevel {
  Info = 0,
  Warning = 1,
  Danger = 2,
}

export function getTitleBackgroundColor(alertLevel: AlertLevel): string {
  switch (alertLevel) {
    case AlertLevel.Info:
      return Colors.Blue;
    case AlertLevel.Warning:
      return Colors.ConflictYellow;
    case AlertLevel.Danger:
      return appTheme.colors.strong.danger;
    default:
      return Colors.White;
  }
}

export function getOkButtonBackgroundColor(
  alertLevel: AlertLevel,
  isDualButtons: boolean,
  isDisabled: boolean,
): string | undefined {
  if (isDisabled) return Colors.DisabledLightGrey;
  if (!(alertLevel in AlertLevel)) return undefined;
  const isPlain = alertLevel === AlertLevel.Info && !isDualButtons;
  return isPlain ? Colors.White : getTitleBackgroundColor(alertLevel);
}

export function getOkButtonTextColor(
  alertLevel: AlertLevel,
  isDualButtons: boolean,
  isDisabled: boolean,
): string | undefined {
  if (isDisabled) return Colors.DisabledDarkGrey;
  if (!(alertLevel in AlertLevel)) return undefined;
  const isPlain = alertLevel === AlertLevel.Info && !isDualButtons;
  return isPlain ? appTheme.colors.letters.primary : Colors.White;
}

export function getIsShowCancel(alertLevel: AlertLevel, isDualButtons: boolean): boolean {
  if (alertLevel === AlertLevel.Info) return isDualButtons;
  return alertLevel === AlertLevel.Warning || alertLevel === AlertLevel.Danger;
}

/** The usual white cannot be read on the yellow of a warning. */
export function readableOn(background?: string): TextStyle | undefined {
  return background === Colors.ConflictYellow ? { color: Colors.Black } : undefined;
}
