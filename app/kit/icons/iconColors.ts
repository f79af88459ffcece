import { appTheme, type ThemePalettes } from '../theme/theme';
import { IconColorType } from './iconTypes';

export const DOZARA_WARNING_TRIANGLE_COLOR = '#F8E71C';

export function iconColorForType(
  colors: ThemePalettes = appTheme.colors,
  type: IconColorType = IconColorType.LIGHT,
): string {
  switch (type) {
    case IconColorType.DARK:
      return colors.muted[500];
    case IconColorType.PRIMARY:
      return colors.primary[500];
    case IconColorType.DISABLED:
      return colors.muted[400];
    case IconColorType.DANGER:
      return colors.danger[500];
    case IconColorType.SUCCESS:
      return colors.success[500];
    case IconColorType.CONFLICT:
      return DOZARA_WARNING_TRIANGLE_COLOR;
    case IconColorType.WARNING:
    case IconColorType.YELLOW:
      return colors.warning[500];
    case IconColorType.BLACK:
      return colors.black;
    case IconColorType.FADED_BLUE:
      return colors.info[200];
    case IconColorType.GRAY:
      return colors.coolGray[600];
    case IconColorType.LIGHT_BLUE:
      return colors.primary[400];
    case IconColorType.FILTER:
      return colors.primary[100];
    default:
      return colors.white;
  }
}
