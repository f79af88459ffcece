import { type ComponentProps, useState, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { readableWidth } from '../theme/readableWidth';
import { standing } from '../toasts/standing';

type PageScrollProps = ComponentProps<typeof ScrollView> & {
  /** For what needs the whole of a tablet, such as a month. */
  isWide?: boolean;
  /** Only a part of the page, such as a field: no message stands over its end. */
  isPart?: boolean;
};

/** A page that may be longer than the screen. What belongs together stays together, however wide the tablet is. */
export function PageScroll({
  isWide = false,
  isPart = false,
  contentContainerStyle,
  children,
  ...props
}: PageScrollProps) {
  const hasRoom = useRoomForMessage();
  return (
    <ScrollView
      {...props}
      contentContainerStyle={[!isWide && readableWidth, contentContainerStyle]}
    >
      {children}
      {hasRoom && !isPart && <View style={styles.room} />}
    </ScrollView>
  );
}

/** The end of a page can be scrolled clear of a message. After that the room stays: nothing moves under a finger. */
function useRoomForMessage(): boolean {
  const hasMessage = useSyncExternalStore(standing.subscribe, standing.hasMessage);
  const [hasRoom, setHasRoom] = useState(hasMessage);
  if (hasMessage && !hasRoom) setHasRoom(true);
  return hasRoom;
}

const styles = StyleSheet.create({
  /** As much as most messages take. */
  room: { height: 90 },
});
