import { Colors, useSafeInsets } from 'app/kit';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StatusBar, StyleSheet, View } from 'react-native';

/** The blue page on which a person picks where to work, as narrow on a tablet as on a phone. */
export function PickerPage({ children }: { children: ReactNode }) {
  const { top, left, right } = useSafeInsets();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.page, { paddingTop: top, paddingLeft: left, paddingRight: right }]}
    >
      <StatusBar barStyle="light-content" />
      <View style={styles.column}>{children}</View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: Colors.Blue },
  column: { flex: 1, width: '100%', maxWidth: 600 },
});
