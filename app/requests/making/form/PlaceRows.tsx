import { Colors, DozaraText } from 'app/kit';
import { LocationRow, ScheduleViewsRow } from 'app/schedule';
import { navigate, push } from 'app/session/navigation';
import { StyleSheet } from 'react-native';
import { MakeGuidedRequestRow } from './MakeGuidedRequestRow';
import type { Places } from './usePlaces';

/** Above the form, when its task is found in several places. */
export function GuidedRequestBanner({ locations, scheduleViews }: Places) {
  const places = [
    locations.length > 1 && 'locations',
    scheduleViews.length > 1 && 'schedule views',
  ].filter(Boolean);
  if (places.length === 0) return null;
  return (
    <DozaraText style={styles.banner}>
      This task is found in multiple {places.join(' and ')}
    </DozaraText>
  );
}

export function PlaceRows({ locations, scheduleViews }: Places) {
  return (
    <>
      {locations.length > 0 && (
        <MakeGuidedRequestRow label="Location">
          <LocationRow
            fontSize={16}
            locations={locations}
            navigate={navigate}
            routeNamePrefix="GuidedRequest"
            shouldDisplay
          />
        </MakeGuidedRequestRow>
      )}
      {scheduleViews.length > 0 && (
        <MakeGuidedRequestRow label="Schedule View">
          <ScheduleViewsRow fontSize={16} navigate={push} scheduleViews={scheduleViews} />
        </MakeGuidedRequestRow>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  banner: {
    paddingHorizontal: 20,
    paddingVertical: 10,
    backgroundColor: Colors.BannerBackgroundLightBlue,
    textAlign: 'center',
  },
});
