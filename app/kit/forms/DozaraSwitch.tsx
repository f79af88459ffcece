import { StyleSheet, Switch } from 'react-native';
import { themeColor } from '../theme/theme';

export const SwitchSize = { Small: 'sm', Medium: 'md', Large: 'lg' } as const;
export type SwitchSize = (typeof SwitchSize)[keyof typeof SwitchSize];

type DozaraSwitchProps = {
  isChecked: boolean;
  /** Spoken; nothing is drawn for it. */
  label: string;
  /** The switch was touched: flip `isChecked`. */
  onToggle: () => void;
  size?: SwitchSize;
  isDisabled?: boolean;
};

const THUMB_ON = themeColor('primary.500');
const TRACK = { true: themeColor('primary.200'), false: themeColor('muted.600') };
/** The browser's switch asks for the thumb's colour by another name. */
const BROWSER_COLORS = { activeThumbColor: THUMB_ON };

export function DozaraSwitch({
  isChecked,
  label,
  onToggle,
  size = SwitchSize.Medium,
  isDisabled = false,
}: DozaraSwitchProps) {
  return (
    <Switch
      {...BROWSER_COLORS}
      accessibilityLabel={label}
      disabled={isDisabled}
      ios_backgroundColor={TRACK.false}
      onValueChange={() => onToggle()}
      style={[styles.switch, styles[size], isDisabled && styles.disabled]}
      thumbColor={isChecked ? THUMB_ON : themeColor('white')}
      trackColor={TRACK}
      value={isChecked}
    />
  );
}

const styles = StyleSheet.create({
  /** Level with its label: by itself, an iPhone's stands at the top of its row. */
  switch: { alignSelf: 'auto' },
  sm: { transform: [{ scale: 0.75 }] },
  md: {},
  lg: { transform: [{ scale: 1.25 }] },
  disabled: { opacity: 0.4 },
});
