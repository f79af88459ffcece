import { BarButton, ButtonBar } from 'app/kit';
import type { RelatedEncounter } from '../types';

export type EncounterDetailButtonsProps = {
  previous?: RelatedEncounter;
  next?: RelatedEncounter;
  onMove: (step: RelatedEncounter) => void;
};

/** To the case before and after the one on view. */
export function EncounterDetailButtons({ previous, next, onMove }: EncounterDetailButtonsProps) {
  function moveTo(step: RelatedEncounter | undefined) {
    if (step) onMove(step);
  }
  return (
    <ButtonBar>
      <BarButton
        disabled={!previous}
        onPress={() => moveTo(previous)}
        title="Previous"
        variant="formControl"
      />
      <BarButton disabled={!next} onPress={() => moveTo(next)} title="Next" />
    </ButtonBar>
  );
}
