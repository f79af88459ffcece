import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type HeldWhileSendingProps = { isSending: boolean; children: ReactNode };

/** What was sent must not change before its answer is there. */
export function HeldWhileSending({ isSending, children }: HeldWhileSendingProps) {
  return (
    <View
      aria-busy={isSending}
      aria-disabled={isSending}
      // Android would read out all that is within, before each part of it.
      importantForAccessibility="no"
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
