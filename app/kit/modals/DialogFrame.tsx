import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, Pressable, StyleSheet } from 'react-native';

type DialogFrameProps = {
  isVisible: boolean;
  /** Spoken when the dialog opens; without one, a browser test cannot find it either. */
  name?: string;
  /** The hardware back button, or Escape in the browser. */
  onRequestClose?: () => void;
  onBackdropPress?: () => void;
  children: ReactNode;
};

/** The dimmed window of the dialogs that a screen opens and closes by a flag of its own. */
export function DialogFrame({
  isVisible,
  name = 'Dialog',
  onRequestClose,
  onBackdropPress,
  children,
}: DialogFrameProps) {
  return (
    <Modal
      accessibilityLabel={name}
      animationType="fade"
      navigationBarTranslucent
      onRequestClose={onRequestClose}
      statusBarTranslucent
      transparent
      visible={isVisible}
    >
      <KeyboardAvoidingView behavior="padding" style={styles.frame}>
        <Pressable
          accessible={false}
          onPress={onBackdropPress}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
          tabIndex={-1}
        />
        {children}
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
});
