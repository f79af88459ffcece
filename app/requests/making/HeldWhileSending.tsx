import { useAppSelector } from 'app/foundation/state';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSubmitting } from '../state';

/** What was sent must not change before its answer is there. */
export function HeldWhileSending({ children }: { children: ReactNode }) {
  const isSending = useAppSelector(isSubmitting);
  return (
    <View
      aria-busy={isSending}
      pointerEvents={isSending ? 'none' : 'auto'}
      style={[styles.content, isSending && styles.sending]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  sending: { opacity: 0.5 },
});
