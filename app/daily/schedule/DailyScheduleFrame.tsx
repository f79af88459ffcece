import { useKeptFresh } from 'app/answers';
import { DozaraDate } from 'app/foundation/dates';
import { countAll } from 'app/foundation/records';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraIcon, FontAwesome5ProIconNames, IconColorType, IconType } from 'app/kit';
import { DatePickerView } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useHeldBack } from 'app/session/navigation';
import { mayLackNews } from 'app/session/server';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DailyConfigurations } from './DailyConfigurations';
import type { DailyDay } from './data/useDailySchedule';
import { LateSpinner } from './LateSpinner';

type DailyScheduleFrameProps = {
  day: DailyDay;
  hasDayNavigation?: boolean;
  /** Above the date. */
  search?: ReactNode;
  /** Of the day, below its date. */
  children: ReactNode;
};

/** What both layouts of a day have in common: its date, and its configuration where there are several. */
export function DailyScheduleFrame({ day, search, children, ...props }: DailyScheduleFrameProps) {
  const { date, configurations, configuration } = day;
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const [isChoosing, setIsChoosing] = useState(false);
  useHeldBack(isChoosing, () => setIsChoosing(false));
  useKeptFresh({
    startedTimeStamp: day.askedAt,
    fulfilledTimeStamp: day.answeredAt,
    isError: day.isError,
    refetch: day.refreshQuietly,
    refresh: day.refresh,
    hasNews: () => mayLackNews(day.askedAt ?? 0),
  });

  if (isChoosing || day.isToChoose) {
    return (
      <DailyConfigurations
        dailyConfigurations={configurations}
        onSelectedDailyConfigurationChange={(key) => {
          day.chooseConfiguration(key);
          setIsChoosing(false);
        }}
        selectedDailyConfiguration={configuration}
      />
    );
  }
  if (day.isOpening || day.isNone) {
    return <View style={styles.page}>{day.isOpening && <LateSpinner />}</View>;
  }
  return (
    <View style={styles.page}>
      {search}
      <DatePickerView
        {...props}
        buttonLeft={
          countAll(configurations) > 1
            ? {
                label: configuration?.Name || 'select a Configuration',
                icon: <FilterGlyph />,
                onPress: () => setIsChoosing(true),
              }
            : undefined
        }
        onSelectedDateChange={(chosen) => day.chooseDate(new DozaraDate(chosen))}
        selectedCompany={company}
        selectedDate={date.toDate()}
        style={props.hasDayNavigation && styles.bar}
      >
        {children}
      </DatePickerView>
    </View>
  );
}

const FilterGlyph = () => (
  <DozaraIcon
    iconColor={IconColorType.PRIMARY}
    iconName={FontAwesome5ProIconNames.Filter}
    iconSize={4}
    iconType={IconType.FontAwesome5Pro}
    overrideStyle={styles.filter}
  />
);

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.White },
  bar: { height: 57 },
  filter: { marginRight: 6 },
});
