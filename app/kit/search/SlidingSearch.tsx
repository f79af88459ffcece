import { type ComponentProps, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { startTransition } from '../modals/transition';
import { useSecondTapCatcher } from '../taps/secondTap';
import { TextSearch, type TextSearchHandle } from './TextSearch';

type SlidingSearchProps = Pick<
  ComponentProps<typeof TextSearch>,
  'onSearchTextChange' | 'onBlur' | 'isShowDate' | 'selectedDate'
> & {
  isVisible: boolean;
  searchText: string;
  /** "Cancel" was pressed. */
  onCancel: () => void;
  /** The text is gone: by the clear icon, or with the bar. */
  onClear: () => void;
};

export const SLIDING_SEARCH_HEIGHT = 55;
const OPENING_MS = 350;
const CLOSING_MS = 300;

/** Slides down over what it searches. What is typed goes with the bar. */
export function SlidingSearch({
  isVisible,
  searchText,
  onCancel,
  onClear,
  ...props
}: SlidingSearchProps) {
  const [isDrawn, setIsDrawn] = useState(isVisible);
  const [position] = useState(() => new Animated.Value(isVisible ? 0 : -SLIDING_SEARCH_HEIGHT));
  const bar = useRef<TextSearchHandle>(null);
  const isOpen = useRef(isVisible);
  const forgetText = useEffectEvent(onClear);
  if (isVisible && !isDrawn) setIsDrawn(true);
  useSecondTapCatcher(isVisible);

  useEffect(
    function slide() {
      if (isVisible) {
        // Who comes back to an open search wants to read, not to type.
        if (!isOpen.current) bar.current?.focus();
        isOpen.current = true;
        const easing = Easing.out(Easing.quad);
        return startTransition(position, 0, OPENING_MS, undefined, easing);
      }
      isOpen.current = false;
      bar.current?.blur();
      forgetText();
      const leave = () => setIsDrawn(false);
      const easing = Easing.in(Easing.quad);
      return startTransition(position, -SLIDING_SEARCH_HEIGHT, CLOSING_MS, leave, easing);
    },
    [isVisible, position],
  );

  if (!isDrawn) return null;
  return (
    <Animated.View style={[styles.bar, { transform: [{ translateY: position }] }]}>
      <TextSearch
        {...props}
        clearSearchText={() => {
          bar.current?.clear();
          bar.current?.blur();
          onClear();
        }}
        containerStyle={styles.content}
        initialSearchText={searchText}
        ref={bar}
        toggleShowSearch={onCancel}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, height: SLIDING_SEARCH_HEIGHT },
  content: { height: '100%' },
});
