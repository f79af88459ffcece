import { createContext, type ReactNode, useContext, useLayoutEffect } from 'react';
import { Modal, type ModalProps, StyleSheet, View } from 'react-native';
import { SecondTapCatcher } from '../taps/SecondTapCatcher';
import { useSecondTapCatcher } from '../taps/secondTap';
import { toastStore } from '../toasts/toastStore';
import { useWindowTurn } from './useWindowTurn';

type PhoneWindowProps = Pick<ModalProps, 'animationType' | 'onRequestClose'> & {
  isVisible: boolean;
  /** Spoken when the window opens; without one, a browser test cannot find it either. */
  name: string;
  children: ReactNode;
};

/**
 * A phone draws its windows above everything else: also above the app's cover, and above the screen that
 * asks for the PIN. A concealed dialog keeps what was typed; a closed one leaves the keyboard to others.
 */
export const DialogVisibility = createContext<'shown' | 'concealed' | 'closed'>('shown');

/** What dialogs and sheets are drawn in. */
export function PhoneWindow({ isVisible, name, children, ...modalProps }: PhoneWindowProps) {
  const visibility = useContext(DialogVisibility);
  const turn = useWindowTurn(isVisible && visibility !== 'closed');
  useSecondTapCatcher(turn.visible);
  useLayoutEffect(
    function letMessagesWait() {
      return turn.visible ? toastStore.cover('dialogs') : undefined;
    },
    [turn.visible],
  );
  return (
    <Modal
      {...modalProps}
      {...turn}
      accessibilityLabel={name}
      navigationBarTranslucent
      statusBarTranslucent
      transparent
    >
      <View style={[styles.fill, visibility === 'concealed' && styles.concealed]}>
        {children}
        <SecondTapCatcher />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  concealed: { opacity: 0 },
});
