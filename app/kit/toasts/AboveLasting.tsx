import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type HostInstance, ScrollView, StyleSheet, View } from 'react-native';
import { secondTap } from '../taps/secondTap';
import { placeOf, standing } from './standing';
import { isLastingAtBottom, toastStore } from './toastStore';

type AboveLastingProps = {
  /** In points, of what doesn't scroll by itself: where less than that is left, the rest is scrolled to. */
  leastHeight?: number;
  children: ReactNode;
};

/**
 * What fills a page to its end, such as a month or a list, ends above the messages that stay until the person has done
 * something about them. All others are gone in a moment.
 */
export function AboveLasting({ leastHeight, children }: AboveLastingProps) {
  const page = useContext(NavigationContext);
  const frame = useRef<HostInstance>(null);
  const [room, setRoom] = useState(0);

  const findAnew = useEffectEvent(function findAnew() {
    const own = page?.isFocused() === false ? undefined : placeOf(frame.current);
    if (!own) return;
    const places = standing.lasting();
    // Behind a dialog they are only out of sight.
    if (places.length === 0 && toastStore.getToasts().some(isLastingAtBottom)) return;
    const tops = places
      // Below a header, where some pages have them, they are near nothing's end.
      .filter(({ edge, top, bottom }) => edge !== 'top' && top < own.bottom && bottom > own.top)
      .map(({ top }) => top);
    const next = own.bottom - Math.max(own.top, Math.min(own.bottom, ...tops));
    if (next === room) return;
    // What is pressed has moved.
    secondTap.catch();
    setRoom(next);
  });
  useEffect(() => {
    findAnew();
    const stops = [standing.subscribe(findAnew), toastStore.subscribe(standing.changed)];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);

  return (
    <View onLayout={standing.changed} ref={frame} style={[styles.fill, { paddingBottom: room }]}>
      {leastHeight === undefined ? (
        children
      ) : (
        <ScrollView
          bounces={false}
          contentContainerStyle={[styles.content, { minHeight: leastHeight }]}
        >
          {/* Else its content would say how high it is. */}
          <View style={StyleSheet.absoluteFill}>{children}</View>
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 } });
