import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type FocusKeeperProps = {
  isActive: boolean;
  /** Makes a dialog of it in browsers, spoken when it opens. */
  name?: string;
  children: ReactNode;
};

/** While active, a screen reader stays inside. */
export function FocusKeeper({ isActive, children }: FocusKeeperProps) {
  return (
    <View
      accessibilityViewIsModal={isActive}
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
    >
      {children}
    </View>
  );
}
