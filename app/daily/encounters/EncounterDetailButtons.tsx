import { Colors, StandardActionButton, secondTap } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { RelatedEncounter } from '../types';

export type EncounterDetailButtonsProps = {
  previous?: RelatedEncounter;
  next?: RelatedEncounter;
  onMove: (step: RelatedEncounter) => void;
};

/** To the case before and after the one on view. */
export function EncounterDetailButtons({ previous, next, onMove }: EncounterDetailButtonsProps) {
  function moveTo(step: RelatedEncounter | undefined) {
    if (!step) return;
    // The second half of a double tap would skip a case.
    secondTap.catch();
    onMove(step);
  }
  return (
    <View style={styles.buttons}>
      <View style={styles.button}>
        <StandardActionButton
          disabled={!previous}
          isCentered
          onPress={() => moveTo(previous)}
          title="Previous"
          variant="formControl"
        />
      </View>
      <View style={styles.button}>
        <StandardActionButton
          disabled={!next}
          isCentered
          onPress={() => moveTo(next)}
          title="Next"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    padding: 5,
    borderTopWidth: 1,
    borderTopColor: Colors.LightGrey,
    backgroundColor: Colors.White,
  },
  button: { flex: 1 },
});
