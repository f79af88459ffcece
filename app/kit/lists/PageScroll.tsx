import {
  Children,
  type ComponentProps,
  type ReactNode,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { readableWidth } from '../theme/readableWidth';
import { standing } from '../toasts/standing';

type PageScrollProps = ComponentProps<typeof ScrollView> & {
  /** For what needs the whole of a tablet, such as a month. */
  isWide?: boolean;
};

/** A page that may be longer than the screen. What belongs together stays together, however wide the tablet is. */
export function PageScroll({
  isWide = false,
  contentContainerStyle,
  children,
  ...props
}: PageScrollProps) {
  const { hasRoom, ...measured } = useRoomForMessage(props);
  const headings = props.stickyHeaderIndices;
  return (
    <ScrollView
      {...props}
      {...measured}
      contentContainerStyle={[!isWide && readableWidth, contentContainerStyle]}
    >
      {headings ? frameHeadings(children, headings) : children}
      {hasRoom && <View style={styles.room} />}
    </ScrollView>
  );
}

/** React Native takes the style of a heading that stays in view, and puts it on a view around: it may only be a frame. */
const frameHeadings = (children: ReactNode, headings: readonly number[]) =>
  Children.map(children, (child, index) =>
    headings.includes(index) ? <View>{child}</View> : child,
  );

/**
 * The end of a page can be scrolled clear of a message. After that the room stays: nothing moves under a finger. So
 * there is none where what scrolls is just as high as its content: a field would grow by it, and what stands in the
 * middle of a page would leave it.
 */
function useRoomForMessage({
  onLayout,
  onContentSizeChange,
}: Pick<PageScrollProps, 'onLayout' | 'onContentSizeChange'>) {
  const heights = useRef({ shown: 0, content: 0 });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [hasRoom, setHasRoom] = useState(false);

  const makeRoom = useCallback(function makeRoomOnceMeasured() {
    clearTimeout(timer.current);
    if (!standing.hasMessage()) return;
    // Both heights are told one after the other.
    timer.current = setTimeout(() => {
      const { shown, content } = heights.current;
      if (Math.abs(shown - content) > 1) setHasRoom(true);
    }, SETTLE_MS);
  }, []);
  useEffect(
    function followMessages() {
      makeRoom();
      const stopFollowing = standing.subscribe(makeRoom);
      return () => {
        stopFollowing();
        clearTimeout(timer.current);
      };
    },
    [makeRoom],
  );

  return {
    hasRoom,
    onLayout(event: LayoutChangeEvent) {
      heights.current.shown = event.nativeEvent.layout.height;
      makeRoom();
      onLayout?.(event);
    },
    onContentSizeChange(width: number, height: number) {
      heights.current.content = height;
      makeRoom();
      onContentSizeChange?.(width, height);
    },
  };
}

const SETTLE_MS = 100;

const styles = StyleSheet.create({
  /** As much as most messages take. */
  room: { height: 90 },
});
