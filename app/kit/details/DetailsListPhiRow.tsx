import { eventEmitter, REVEAL_HIDDEN_DATA_EVENT } from 'app/foundation/appEvents';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '../taps/Pressable';
import { ColorScheme } from '../theme/theme';
import { DozaraToast } from '../toasts/DozaraToast';

export interface PhiConfiguredRowProps {
  /** Whether the person can reveal it themself. */
  isEnhancedSecurity: boolean;
}

/** A press leads to where hidden data is revealed, or tells who can allow it. */
export function DetailsListPhiRow({
  isEnhancedSecurity,
  children,
}: PhiConfiguredRowProps & { children: ReactNode }) {
  function reveal() {
    DozaraToast.closeRead();
    if (isEnhancedSecurity) {
      eventEmitter.emit(REVEAL_HIDDEN_DATA_EVENT);
      return;
    }
    DozaraToast.show({
      id: 'hiddenData',
      title: 'Please reach out to your administrator to enable access to view PHI.',
      colorScheme: ColorScheme.Warning,
    });
  }

  return (
    <Pressable
      accessibilityRole="button"
      onPress={reveal}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
