/*
 * Shows a swipeable row in two settings, one that a full swipe removes and one that only uncovers
 * a button. Each row counts its own events and prints the totals, so the effect of a gesture can
 * be read from the page.
 */
import { Colors, DozaraText, TouchButton } from 'app/kit';
import { SwipeableRow } from 'app/kit/motion';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

export function SwipeableRows() {
  return (
    <GallerySection title="Swipeable rows">
      <GalleryItem name="Removed by a full swipe">
        <Message swipeLeftToRemove text="Your swap was approved." />
      </GalleryItem>
      <GalleryItem name="Buttons only">
        <Message text="You work on Monday." />
      </GalleryItem>
    </GallerySection>
  );
}

/**
 * `onRemove` merely raises a counter and the row stays rendered, so a removal can be tried and
 * counted repeatedly. Without `swipeLeftToRemove` the prop is passed on as undefined.
 */
function Message({ text, swipeLeftToRemove }: { text: string; swipeLeftToRemove?: boolean }) {
  const [pressed, setPressed] = useState(0);
  const [removed, setRemoved] = useState(0);
  return (
    <SwipeableRow
      onRemove={() => setRemoved(removed + 1)}
      rightButtons={[
        <TouchButton key="archive" onPress={() => setPressed(pressed + 1)} style={styles.archive}>
          <DozaraText style={styles.label}>Archive</DozaraText>
        </TouchButton>,
      ]}
      rightButtonWidth={75}
      swipeLeftToRemove={swipeLeftToRemove}
    >
      <View style={styles.message}>
        <DozaraText>{text}</DozaraText>
        <DozaraText style={styles.counts}>
          {`Archive pressed: ${pressed}, removed: ${removed}`}
        </DozaraText>
      </View>
    </SwipeableRow>
  );
}

/**
 * `flex: 1` on `archive` lets the button fill the space the row gives it.
 */
const styles = StyleSheet.create({
  message: { paddingVertical: 14, gap: 4 },
  counts: { fontSize: 12, color: Colors.DarkGrey },
  archive: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Blue,
  },
  label: { color: Colors.White },
});
