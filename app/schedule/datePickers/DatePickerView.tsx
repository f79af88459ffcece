import { DozaraDate } from 'app/foundation/dates';
import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  givesWay,
  IconButton,
  IconColorType,
  IconStyle,
  IconType,
  IoniconNames,
  MIN_TOUCH_SIZE,
  readableWidth,
  ScrollingCalendarPicker,
  TouchButton,
} from 'app/kit';
import type { SelectedCompany } from 'app/session/companies';
import { useNavEvents } from 'app/session/navigation';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WeekDisplayTypeUserPreferenceToast } from '../coordinator/WeekDisplayTypeUserPreferenceToast';
import { getStartDayOfWeekIndexForCompany } from '../state/weekStartHelpers';

export type DatePickerViewProps = {
  selectedDate: Date;
  onSelectedDateChange: (date: Date) => void;
  selectedCompany: SelectedCompany;
  /** A white bar with the date as the company writes it, in place of a blue one with the long date. */
  isStandardStyle?: boolean;
  /** Arrows to the day before and after. */
  hasDayNavigation?: boolean;
  label?: string;
  buttonLeft?: { label: string; icon: ReactNode; onPress: () => void };
  /** Of the bar. */
  style?: StyleProp<ViewStyle>;
  /** What the day holds; it gives way to the calendar while that is open. */
  children?: ReactNode;
};

/** A bar with the day that a screen shows. A press on it brings a calendar in place of the screen. */
export function DatePickerView(props: DatePickerViewProps) {
  const { selectedCompany, onSelectedDateChange } = props;
  const [isOpen, setIsOpen] = useState(false);
  useNavEvents({ onNavigationDidFocus: () => setIsOpen(false) });
  const day = new DozaraDate(props.selectedDate);

  return (
    <>
      <DateBar {...props} day={day} isOpen={isOpen} onPressDate={() => setIsOpen(!isOpen)} />
      <View style={styles.fill}>
        {isOpen ? (
          <>
            <WeekDisplayTypeUserPreferenceToast />
            <ScrollingCalendarPicker
              onPressDay={(pressedDay) => {
                onSelectedDateChange(pressedDay.toDate());
                setIsOpen(false);
              }}
              selectedDay={day}
              startDayOfWeek={getStartDayOfWeekIndexForCompany(selectedCompany)}
            />
          </>
        ) : (
          props.children
        )}
      </View>
    </>
  );
}

type DateBarProps = DatePickerViewProps & {
  day: DozaraDate;
  isOpen: boolean;
  onPressDate: () => void;
};

function DateBar(props: DateBarProps) {
  const { day, selectedCompany, isStandardStyle, hasDayNavigation, buttonLeft, label } = props;
  const move = (days: number) => props.onSelectedDateChange(day.addDays(days).toDate());
  return (
    <View
      style={[
        styles.bar,
        isStandardStyle && styles.standardBar,
        hasDayNavigation && styles.barWithArrows,
        props.style,
      ]}
    >
      <View style={styles.content}>
        {hasDayNavigation && (
          <DayArrow
            iconName={FontAwesome5ProIconNames.ArrowLeft}
            name="Previous day"
            onPress={() => move(-1)}
          />
        )}
        {buttonLeft && (
          <TouchButton onPress={buttonLeft.onPress} style={[styles.touchArea, givesWay]}>
            {buttonLeft.icon}
            <DozaraText numberOfLines={2} style={[styles.text, givesWay]}>
              {buttonLeft.label}
            </DozaraText>
          </TouchButton>
        )}
        {label && (
          <DozaraText style={[styles.text, givesWay, isStandardStyle && styles.standardLabel]}>
            {label}
          </DozaraText>
        )}
        <View style={[styles.date, hasDayNavigation && styles.centred]}>
          <TouchButton
            aria-expanded={props.isOpen}
            onPress={props.onPressDate}
            style={styles.touchArea}
          >
            <DozaraText style={styles.text}>
              {isStandardStyle
                ? day.formatAsDateForCompany(selectedCompany)
                : day.formatAsLongDayAndDateForCompany(selectedCompany)}
            </DozaraText>
            {!hasDayNavigation && (
              <DozaraIcon
                iconColor={IconColorType.PRIMARY}
                iconName={IoniconNames.ChevronDown}
                iconSize={5}
                iconType={IconType.Ionicon}
              />
            )}
          </TouchButton>
        </View>
        {hasDayNavigation && (
          <DayArrow
            iconName={FontAwesome5ProIconNames.ArrowRight}
            name="Next day"
            onPress={() => move(1)}
          />
        )}
      </View>
    </View>
  );
}

type DayArrowProps = {
  name: string;
  iconName: 'chevron-left' | 'chevron-right';
  onPress: () => void;
};

function DayArrow({ name, iconName, onPress }: DayArrowProps) {
  return (
    <IconButton name={name} onPress={onPress} style={styles.arrow}>
      <DozaraIcon
        fa5Style={IconStyle.Light}
        iconColor={IconColorType.PRIMARY}
        iconName={iconName}
        iconType={IconType.FontAwesome5Pro}
      />
    </IconButton>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: {
    justifyContent: 'center',
    padding: 10,
    borderBottomWidth: 1,
    borderBottomColor: Colors.Blue,
    backgroundColor: Colors.BannerBackgroundLightBlue,
  },
  /** The arrows bring their own room. */
  barWithArrows: { paddingHorizontal: 0 },
  /** Above the day's list. */
  content: { ...readableWidth, flexDirection: 'row', alignItems: 'center' },
  standardBar: { borderBottomColor: Colors.DisabledLightGrey, backgroundColor: Colors.White },
  /** Reaches into the padding of the bar. */
  touchArea: {
    minHeight: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: -10,
  },
  arrow: { marginVertical: -10 },
  date: { flexGrow: 1, alignItems: 'flex-end' },
  centred: { alignItems: 'center' },
  text: { marginRight: 11, color: appTheme.colors.letters.primary, fontWeight: '700' },
  standardLabel: { color: Colors.Black, fontWeight: 'bold' },
});
