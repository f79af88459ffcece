import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { Colors } from 'app/kit';
import {
  BehindSearch,
  type QuickLinkParams,
  type ScheduleViewCoordinatorProps,
  ShiftList,
  StaffScheduleSearch,
  useScheduleData,
} from 'app/schedule';
import { ScheduleViewTypes } from 'app/schedule/state';
import { StyleSheet, View } from 'react-native';
import { RealTimeHeader } from './RealTimeHeader';
import { RealTimeSkeleton } from './RealTimeSkeleton';

type RealTimeScheduleViewProps = Pick<
  ScheduleViewCoordinatorProps,
  'onPressScheduleEntry' | 'scheduleFetchKey' | 'viewTypeSelectOptions'
> & {
  /** Only quick links tell who is working now. */
  quickLinkParams: QuickLinkParams;
};

/** Who has which assignment of a quick link today, and who is on now. */
export function RealTimeScheduleView(props: RealTimeScheduleViewProps) {
  const { quickLinkParams, scheduleFetchKey, viewTypeSelectOptions } = props;
  const hasSkeletons = useIsOn(FeatureKey.ScheduleLoadingSkeleton);
  const schedule = useScheduleData({
    viewType: ScheduleViewTypes.RealTime,
    scheduleFetchKey,
    quickLinkParams,
  });
  const { content } = schedule;

  return (
    <View style={styles.screen}>
      <View style={styles.header}>
        <BehindSearch>
          <RealTimeHeader
            currentDay={schedule.startDay}
            loadedAt={content.status === 'filled' ? content.loadedAt : undefined}
            viewTypeSelectOptions={viewTypeSelectOptions}
          />
        </BehindSearch>
        <StaffScheduleSearch isShowDate={false} />
      </View>
      {hasSkeletons && content.status === 'loading' ? (
        <RealTimeSkeleton />
      ) : (
        <ShiftList
          onPressScheduleEntry={(entry) =>
            props.onPressScheduleEntry(entry, schedule.scheduleEntries)
          }
          schedule={schedule}
          viewType={ScheduleViewTypes.RealTime}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.White },
  /** The search bar comes in from above and is cut off here. */
  header: { overflow: 'hidden' },
});
