import {
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { SecondTapCatcher } from '../../taps/SecondTapCatcher';
import { MessageArea } from '../../toasts/ClearPlace';
import { ToastStack } from '../../toasts/ToastStack';
import { DialogVisibility } from '../DialogVisibility';
import { followMotionChoice } from '../transition';
import type { ModalContainerHandle } from './ModalManager';
import { useModalEntries } from './useModalEntries';

type ModalContainerProps = {
  /** Exactly one global container is mounted at a time, around the whole app. */
  isGlobal?: boolean;
  children?: ReactNode;
  ref?: Ref<ModalContainerHandle>;
};

export function ModalContainer({ isGlobal = false, children, ref }: ModalContainerProps) {
  const [id] = useState(() => (isGlobal ? '' : String(Math.random())));
  const { entries, removeEntry, isConcealed } = useModalEntries(id);
  useImperativeHandle(ref, () => ({ getId: () => id }), [id]);
  useEffect(followMotionChoice, []);
  const area = useRef<HostInstance>(null);
  const visibility = useContext(DialogVisibility);
  // Nor may they take the keyboard from the screen that asks for the PIN.
  const drawnEntries = entries.filter(
    ({ options }) => visibility !== 'closed' || options.isForAnybody,
  );
  const isCovered = drawnEntries.some(({ isVisible, options }) => isVisible && options.hasBackdrop);

  return (
    <View ref={area} style={styles.fill}>
      <View aria-hidden={isCovered} style={styles.fill}>
        {children}
      </View>
      <MessageArea value={area}>
        <View
          pointerEvents="box-none"
          style={[StyleSheet.absoluteFill, isConcealed && styles.concealed]}
        >
          {drawnEntries.map(({ modalInstance: { id: modalId }, drawFrame, isVisible, options }) => {
            const isBehindCover = visibility === 'concealed' && !options.isForAnybody;
            return (
              <View
                key={modalId}
                pointerEvents={isBehindCover ? 'none' : 'box-none'}
                style={[StyleSheet.absoluteFill, isBehindCover && styles.concealed]}
              >
                {drawFrame({ isVisible, onHide: () => removeEntry(modalId) })}
              </View>
            );
          })}
          {isGlobal && <ToastStack hasDialog={isCovered} isConcealed={isConcealed} />}
          {isGlobal && <SecondTapCatcher />}
        </View>
      </MessageArea>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  concealed: { opacity: 0 },
});
