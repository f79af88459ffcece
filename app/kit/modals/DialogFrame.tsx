import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { Pressable } from '../taps/Pressable';
import { PhoneWindow } from './PhoneWindow';

type DialogFrameProps = {
  isVisible: boolean;
  /** Spoken when the dialog opens. */
  name?: string;
  /** The hardware back button, or Escape in the browser. */
  onRequestClose?: () => void;
  onBackdropPress?: () => void;
  position?: 'center' | 'bottom';
  children: ReactNode;
};

/** The dimmed window of the dialogs that a screen opens and closes by a flag of its own. */
export function DialogFrame({
  isVisible,
  name = 'Dialog',
  onRequestClose,
  onBackdropPress,
  position = 'center',
  children,
}: DialogFrameProps) {
  return (
    <PhoneWindow
      animationType="fade"
      isVisible={isVisible}
      name={name}
      onRequestClose={onRequestClose}
    >
      <KeyboardAvoidingView behavior="padding" style={[styles.frame, styles[position]]}>
        <Pressable
          accessible={false}
          onPress={onBackdropPress}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
        />
        {children}
      </KeyboardAvoidingView>
    </PhoneWindow>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center' },
  center: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
});
