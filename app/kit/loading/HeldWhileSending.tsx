import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fadedPart } from '../theme/fadedPart';

type HeldWhileSendingProps = { isSending: boolean; children: ReactNode };

/** What was sent must not change before its answer is there. */
export function HeldWhileSending({ isSending, children }: HeldWhileSendingProps) {
  return (
    <View
      aria-busy={isSending}
      {...fadedPart(isSending)}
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
