import type { StyleProp, TextStyle } from 'react-native';
import type { IconColorType, IconSize, IconStyle, IconType } from './iconTypes';

export type DozaraIconProps = {
  iconName?: string;
  iconType?: IconType;
  iconSize?: IconSize;
  iconColor?: IconColorType;
  /** Wins over `iconColor`. */
  overrideColor?: string;
  fa5Style?: IconStyle;
  overrideStyle?: StyleProp<TextStyle>;
  testId?: string;
};

export function DozaraIcon(_props: DozaraIconProps) {
  return null;
}
