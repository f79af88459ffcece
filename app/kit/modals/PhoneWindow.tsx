import { type ReactNode, useContext, useLayoutEffect } from 'react';
import { type ModalProps, StyleSheet, View } from 'react-native';
import { useWayBack } from '../taps/readerPlace';
import { SecondTapCatcher } from '../taps/SecondTapCatcher';
import { useSecondTapCatcher } from '../taps/secondTap';
import { toastStore } from '../toasts/toastStore';
import { DialogVisibility } from './DialogVisibility';
import { ModalWindow } from './ModalWindow';
import { useWindowTurn } from './useWindowTurn';

type PhoneWindowProps = Pick<ModalProps, 'animationType'> & {
  onRequestClose?: () => void;
  isVisible: boolean;
  /** Spoken when the window opens; without one, a browser test cannot find it either. */
  name: string;
  children: ReactNode;
};

/** What dialogs and sheets are drawn in. */
export function PhoneWindow({ isVisible, name, children, ...modalProps }: PhoneWindowProps) {
  const visibility = useContext(DialogVisibility);
  const turn = useWindowTurn(isVisible && visibility !== 'closed');
  useSecondTapCatcher(turn.visible);
  useWayBack(turn.visible);
  useLayoutEffect(
    function letMessagesWait() {
      return turn.visible ? toastStore.cover('dialogs') : undefined;
    },
    [turn.visible],
  );
  return (
    <ModalWindow
      {...modalProps}
      {...turn}
      accessibilityLabel={name}
      navigationBarTranslucent
      statusBarTranslucent
      transparent
    >
      <View
        onAccessibilityEscape={modalProps.onRequestClose}
        style={[styles.fill, visibility === 'concealed' && styles.concealed]}
      >
        {children}
        <SecondTapCatcher />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  concealed: { opacity: 0 },
});
