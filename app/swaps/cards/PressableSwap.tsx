import { DateFormatPatterns, formatDateOnly } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { Pressable } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { SwapBundle } from '../state';
import { describeSwap } from './describeSwap';
import type { SwapErrors } from './swapErrors';

type PressableSwapProps = {
  swapBundle: SwapBundle;
  onPressSwap?: (swapBundle: SwapBundle) => void;
  errors?: SwapErrors;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The part of a card that opens the swap. */
export function PressableSwap({
  swapBundle,
  onPressSwap,
  errors,
  style,
  children,
}: PressableSwapProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const [swap] = swapBundle.Swaps;
  const day = formatDateOnly(swap?.Date, DateFormatPatterns.shortDateYearForCompany(company));
  return (
    <Pressable
      accessibilityLabel={describeSwap(swapBundle, company, errors)}
      disabled={!onPressSwap}
      onPress={() => onPressSwap?.(swapBundle)}
      role={onPressSwap ? 'button' : 'group'}
      style={({ pressed }) => [style, pressed && styles.pressed]}
      testID={`SwapsCard:${swap?.Task.Name}:${day}`}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
