import { eventEmitter, REVEAL_HIDDEN_DATA_EVENT } from 'app/foundation/appEvents';
import { useAppSelector } from 'app/foundation/state';
import { appTheme, DozaraText, MIN_TOUCH_SIZE, TouchButton } from 'app/kit';
import { getTimesPhiHidden } from 'app/session/auth';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

/**
 * What was written or attached before the phone was put down may name a patient. So may what was typed while
 * patient data were hidden already.
 */
export function useIsWritingCovered(isHidden: boolean, hasContent: boolean): boolean {
  const timesHidden = useAppSelector(getTimesPhiHidden);
  const [coveredTimes, setCoveredTimes] = useState<number>();
  const [isCovered, setIsCovered] = useState(false);
  if (coveredTimes !== timesHidden) {
    setCoveredTimes(timesHidden);
    setIsCovered(hasContent);
  }
  return isHidden && isCovered;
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
  text: { color: appTheme.colors.letters.primary, fontSize: 16 },
});
