import { createContext, type ReactNode, useContext } from 'react';
import { KeyboardAvoidingView, Modal, Pressable, StyleSheet } from 'react-native';
import { SecondTapCatcher } from './SecondTapCatcher';
import { useSecondTapCatcher } from './secondTap';

type DialogFrameProps = {
  isVisible: boolean;
  /** Spoken when the dialog opens; without one, a browser test cannot find it either. */
  name?: string;
  /** The hardware back button, or Escape in the browser. */
  onRequestClose?: () => void;
  onBackdropPress?: () => void;
  position?: 'center' | 'bottom';
  children: ReactNode;
};

/**
 * A phone draws its windows above everything else: also above the app's cover, and above the screen that
 * asks for the PIN. A concealed dialog keeps what was typed; a closed one leaves the keyboard to others.
 */
export const DialogVisibility = createContext<'shown' | 'concealed' | 'closed'>('shown');

/** The dimmed window of the dialogs that a screen opens and closes by a flag of its own. */
export function DialogFrame({
  isVisible,
  name = 'Dialog',
  onRequestClose,
  onBackdropPress,
  position = 'center',
  children,
}: DialogFrameProps) {
  const visibility = useContext(DialogVisibility);
  useSecondTapCatcher(isVisible);
  return (
    <Modal
      accessibilityLabel={name}
      animationType="fade"
      navigationBarTranslucent
      onRequestClose={onRequestClose}
      statusBarTranslucent
      transparent
      visible={isVisible && visibility !== 'closed'}
    >
      <KeyboardAvoidingView
        behavior="padding"
        style={[styles.frame, styles[position], visibility === 'concealed' && styles.concealed]}
      >
        <Pressable
          accessible={false}
          onPress={onBackdropPress}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
          tabIndex={-1}
        />
        {children}
        <SecondTapCatcher />
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center' },
  center: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  concealed: { opacity: 0 },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
});
