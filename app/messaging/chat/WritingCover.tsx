import { eventEmitter, REVEAL_HIDDEN_DATA_EVENT } from 'app/foundation/appEvents';
import { appTheme, DozaraText, MIN_TOUCH_SIZE, TouchButton } from 'app/kit';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

/** What was written or attached before patient data were hidden may name a patient. */
export function useIsWritingCovered(isHidden: boolean, hasContent: boolean): boolean {
  const [wasHidden, setWasHidden] = useState(false);
  const [isCovered, setIsCovered] = useState(false);
  if (wasHidden !== isHidden) {
    setWasHidden(isHidden);
    setIsCovered(isHidden && hasContent);
  }
  return isCovered;
}

export function WritingCover() {
  return (
    <TouchButton onPress={() => eventEmitter.emit(REVEAL_HIDDEN_DATA_EVENT)} style={styles.cover}>
      <DozaraText style={styles.text}>Unlock to see what you wrote</DozaraText>
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  cover: { flex: 1, minHeight: MIN_TOUCH_SIZE, justifyContent: 'center' },
  text: { color: appTheme.colors.muted[500], fontSize: 16 },
});
