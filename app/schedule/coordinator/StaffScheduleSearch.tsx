import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { startTransition, TextSearch, type TextSearchHandle } from 'app/kit';
import { memo, useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { setNewApiShowScheduleSearch } from '../state/appStateActions';
import { getScheduleContextDate } from '../state/contextSelectors';
import {
  clearScheduleSearch,
  getScheduleSearchText,
  isStaffScheduleSearchVisible,
  setScheduleSearch,
  toggleScheduleSearchVisible,
} from '../state/search';

const HEIGHT = 55;
const OPENING_MS = 350;
const CLOSING_MS = 300;

/** Slides down over the schedule's header. What is typed lives in the store, and goes with the bar. */
export const StaffScheduleSearch = memo(function StaffScheduleSearch({
  isShowDate,
}: {
  isShowDate: boolean;
}) {
  const dispatch = useThunkDispatch();
  const isVisible = useAppSelector(isStaffScheduleSearchVisible);
  const selectedDate = useAppSelector(getScheduleContextDate);
  const searchText = useAppSelector(getScheduleSearchText);
  const [isDrawn, setIsDrawn] = useState(isVisible);
  const [position] = useState(() => new Animated.Value(isVisible ? 0 : -HEIGHT));
  const bar = useRef<TextSearchHandle>(null);
  const isOpen = useRef(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);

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
      dispatch(clearScheduleSearch());
      const leave = () => setIsDrawn(false);
      return startTransition(position, -HEIGHT, CLOSING_MS, leave, Easing.in(Easing.quad));
    },
    [isVisible, position, dispatch],
  );

  if (!isDrawn) return null;
  return (
    <Animated.View style={[styles.bar, { transform: [{ translateY: position }] }]}>
      <TextSearch
        clearSearchText={() => {
          bar.current?.clear();
          bar.current?.blur();
          dispatch(clearScheduleSearch());
        }}
        containerStyle={styles.content}
        initialSearchText={searchText}
        isShowDate={isShowDate}
        onBlur={() => dispatch(setNewApiShowScheduleSearch(false))}
        onSearchTextChange={(text) => dispatch(setScheduleSearch(text))}
        ref={bar}
        selectedDate={selectedDate}
        toggleShowSearch={() => dispatch(toggleScheduleSearchVisible())}
      />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, height: HEIGHT },
  content: { height: '100%' },
});
