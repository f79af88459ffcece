import type { EventEmitter } from 'eventemitter3';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { PageScroll } from '../../lists/PageScroll';
import { Colors } from '../../theme/colors';
import { ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT } from '../../theme/uiConstants';
import { AboveKeyboard } from './AboveKeyboard';
import { KeyboardToolbar } from './KeyboardToolbar';
import type { KeyboardToolbarProps } from './keyboardToolbarProps';

type CommonKeyboardAwareScrollViewProps = {
  children: ReactNode;
  /** Gives the keyboard of iOS its bar; `useFormFocus` has them. */
  iOSKeyboardToolbarProps?: Pick<KeyboardToolbarProps, 'inputRefs' | 'numericInputIndexes'> & {
    inputAccessoryViewID?: string;
    entryEventEmitter?: EventEmitter;
    /** Told after an arrow moved the focus. */
    selectedFromKeyboardToolbarArrow?: (position: number) => void;
  };
};

/** iOS makes room in the scroll view by itself, and only there; Android brings the field into what is left. */
const Frame = Platform.OS === 'ios' ? View : AboveKeyboard;

/** The rows of a form. The field that one writes in stays above the keyboard. */
export function CommonKeyboardAwareScrollView({
  children,
  iOSKeyboardToolbarProps: toolbar,
}: CommonKeyboardAwareScrollViewProps) {
  return (
    <Frame style={styles.frame}>
      <PageScroll
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </PageScroll>
      {toolbar && (
        <KeyboardToolbar
          emitter={toolbar.entryEventEmitter}
          emitterEvent={ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT}
          indexSelected={toolbar.selectedFromKeyboardToolbarArrow}
          inputRefs={toolbar.inputRefs}
          inputViewID={toolbar.inputAccessoryViewID ?? ''}
          numericInputIndexes={toolbar.numericInputIndexes}
        />
      )}
    </Frame>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: Colors.White },
  /** The last row can be scrolled clear of a bar of buttons. */
  content: { paddingBottom: 75 },
});
