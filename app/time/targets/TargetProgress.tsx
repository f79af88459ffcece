import type { DozaraDate } from 'app/foundation/dates';
import { useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  FailedBanner,
  IconButton,
  IconColorType,
  IconType,
  MIN_TOUCH_SIZE,
  ProgressBar,
  readableWidth,
  TouchButton,
} from 'app/kit';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from 'app/schedule/state';
import { navigate } from 'app/session/navigation';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScheduleStaffTarget, StaffTargetPeriod } from './api';
import { describeProgress } from './targetPeriods';
import { useTargetPeriods } from './useTargetPeriods';

export function TargetProgress({ target }: { target: ScheduleStaffTarget }) {
  const { query, ...found } = useTargetPeriods(target);
  const { isError, isFetching, refetch } = query;

  return !found.period && isError && !isFetching ? (
    <FailedBanner message="Your staff target could not be loaded." onRetry={refetch} />
  ) : (
    <Bar {...found} isLoading={!found.period && isFetching} name={target.name} />
  );
}

type BarProps = {
  name: string;
  period?: StaffTargetPeriod;
  isLoading: boolean;
  /** Missing where nothing is known of that period. */
  previousDay?: DozaraDate;
  nextDay?: DozaraDate;
};

/** Stays as it is while one scrolls through the days of a period. */
const Bar = memo(function Bar({ name, period, isLoading, previousDay, nextDay }: BarProps) {
  const dispatch = useThunkDispatch();
  return (
    <View style={styles.bar}>
      <View style={styles.content}>
        <TouchButton
          accessibilityHint="Changes the staff target"
          onPress={() => dispatch(navigate('HomeChangeStaffTarget'))}
          style={styles.texts}
        >
          <View style={styles.progress}>
            {isLoading ? (
              <ProgressBar />
            ) : (
              <DozaraText style={styles.counter}>
                {period ? describeProgress(period) : 'No Active Target'}
              </DozaraText>
            )}
            {period && <DozaraText style={styles.small}>{period.typeDescription}</DozaraText>}
          </View>
          <View style={styles.target}>
            <DozaraText numberOfLines={1} style={styles.name}>
              {name}
            </DozaraText>
            <DozaraText style={[styles.small, styles.name]}>{period?.interval ?? 'N/A'}</DozaraText>
          </View>
        </TouchButton>
        <PeriodArrow day={previousDay} iconName="chevron-left" name="Previous period" />
        <PeriodArrow day={nextDay} iconName="chevron-right" name="Next period" />
      </View>
    </View>
  );
});

type PeriodArrowProps = {
  day?: DozaraDate;
  iconName: 'chevron-left' | 'chevron-right';
  name: string;
};

/** Takes the whole schedule along. */
function PeriodArrow({ day, iconName, name }: PeriodArrowProps) {
  const dispatch = useThunkDispatch();
  const { StaffTargetPeriodChange } = ScheduleDateUpdateSource;
  return (
    <IconButton
      disabled={!day}
      name={name}
      onPress={() => day && dispatch(setSelectedScheduleDate(day, StaffTargetPeriodChange))}
    >
      <DozaraIcon
        iconColor={day ? IconColorType.PRIMARY : IconColorType.DISABLED}
        iconName={iconName}
        iconType={IconType.FontAwesome5Pro}
      />
    </IconButton>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: Colors.LightGrey, backgroundColor: Colors.White },
  /** Above the buttons of the time clock. */
  content: {
    ...readableWidth,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: 16,
  },
  texts: {
    flex: 1,
    minHeight: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  progress: { alignItems: 'center' },
  counter: { fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  small: { fontSize: 12, textAlign: 'center' },
  target: { flex: 1, alignItems: 'flex-end' },
  name: { color: appTheme.colors.letters.primary },
});
