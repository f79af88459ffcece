import { ActivityIndicator, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '../theme/colors';

const Size = { Default: 'small', Large: 'large' } as const;

type ProgressBarProps = {
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
  size?: (typeof Size)[keyof typeof Size];
};

export function ProgressBar({ color = Colors.Blue, style, size = Size.Default }: ProgressBarProps) {
  return (
    <ActivityIndicator
      accessibilityLabel="Loading"
      accessibilityRole="progressbar"
      color={color}
      size={size}
      style={style}
    />
  );
}

ProgressBar.Size = Size;
