import { createContext, useContext, useRef } from 'react';
import { Pressable as RawPressable, type PressableProps as RawProps } from 'react-native';
import { isMeantFor } from './meantTap';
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
      {...props}
      onPress={
        onPress &&
        function pressIfMeant(event) {
          if (isMeantFor([self, getRecord(), of, isChecked, isExpanded], event)) onPress(event);
        }
      }
    />
  );
}
