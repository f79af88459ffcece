import { createContext, useContext, useRef } from 'react';
import { Platform, Pressable as RawPressable, type PressableProps as RawProps } from 'react-native';
import { isMeantFor } from './meantTap';
import { rememberOpener } from './readerPlace';
import './unmarkedWords';

/** A list uses its rows again: this tells which record one shows by now. */
export const RecordShown = createContext<() => unknown>(() => undefined);

export type PressableProps = RawProps & {
  /** What a press does, where the same button does one thing after the other. */
  of?: unknown;
};

/** Whatever can be pressed rests on it: no second tap reaches what has come under the finger since. */
export function Pressable({ of, onPress, ...props }: PressableProps) {
  const self = useRef(null);
  const getRecord = useContext(RecordShown);
  const { 'aria-checked': isChecked, 'aria-expanded': isExpanded } = props;
  return (
    <RawPressable
      {...(props.accessible === false && PASSED_OVER)}
      {...props}
      onPress={
        onPress &&
        function pressIfMeant(event) {
          if (!isMeantFor([self, getRecord(), of, isChecked, isExpanded], event)) return;
          rememberOpener(event.currentTarget);
          onPress(event);
        }
      }
      role={IS_IPHONE && props.role && NAMELESS_ON_IOS.has(props.role) ? 'button' : props.role}
    />
  );
}

/**
 * For keys and screen readers, which find what lies within by itself. Android would first read out all of it, and then
 * each part.
 */
const PASSED_OVER = { importantForAccessibility: 'no', tabIndex: -1 } as const;

const IS_IPHONE = Platform.OS === 'ios';
/** VoiceOver has no word for them, and nobody would hear that they can be pressed. */
const NAMELESS_ON_IOS = new Set<RawProps['role']>(['tab', 'menuitem']);
