import type { Choice } from 'app/answers';
import { DozaraText } from 'app/kit';
import { clockPageOptions } from '../pages/clockPageOptions';
import type { TimeClockLocation, TimePunchClockInData } from '../state';
import { ClockPicker, type ClockPickerRoute } from './ClockPicker';

/** Where somebody works: near them first, then everywhere. */
export function ClockInLocations({ route }: ClockPickerRoute) {
  return (
    <ClockPicker
      describe={describePlace}
      field="selectedLocationKey"
      listItems={listPlaces}
      noun="Location"
      renderContent={renderPlace}
      route={route}
    />
  );
}

ClockInLocations.navigationOptions = clockPageOptions('Select Location');

type ListedPlace = TimeClockLocation & { section: string };

const inSection = (section: string, places: readonly TimeClockLocation[]) =>
  places.map((place): ListedPlace => ({ ...place, section }));

const listPlaces = ({ recommendedLocations, allLocations }: TimePunchClockInData) => ({
  items: [
    ...inSection('RECOMMENDED LOCATIONS', recommendedLocations),
    ...inSection('ALL LOCATIONS', allLocations.items),
  ],
  missing: allLocations.missing,
});

const describePlace = ({ locationKey, locationName, section }: ListedPlace): Choice => ({
  key: locationKey,
  abbreviation: locationName,
  name: locationName,
  testId: `TimeClock:Location:${locationName}`,
  section,
});

const renderPlace = ({ locationName }: TimeClockLocation) => (
  <DozaraText>{locationName}</DozaraText>
);
