import { DozaraDate } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  IconType,
  MIN_TOUCH_SIZE,
  TimePickerModal,
  TouchButton,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { SwapHeader } from '../selection/SwapHeader';
import type { SwappedEntry } from '../state';
import { SwapSplitShiftBar } from './SwapSplitShiftBar';

type SwapSplitShiftSelectTimeProps = {
  scheduleEntry: SwappedEntry;
  /** "H:mm" */
  onSelectSplitTime: (time: string) => void;
};

/** When the first half ends. */
export function SwapSplitShiftSelectTime({
  scheduleEntry,
  onSelectSplitTime,
}: SwapSplitShiftSelectTimeProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const [isEditingSplitTime, setIsEditingSplitTime] = useState(false);
  const { StartDateTimeLocal: start } = scheduleEntry;

  return (
    <>
      <SwapHeader scheduleEntry={scheduleEntry} titleText="You are splitting:" />
      <TouchButton onPress={() => setIsEditingSplitTime(true)} style={styles.add}>
        <DozaraIcon
          iconName="plus"
          iconSize="16px"
          iconType={IconType.FontAwesome5}
          overrideColor={Colors.Blue}
        />
        <DozaraText style={styles.text}>Add a Split Time</DozaraText>
      </TouchButton>
      <SwapSplitShiftBar scheduleEntry={scheduleEntry} />
      <TimePickerModal
        increment={company.TimePickerIntervalType ?? DEFAULT_STEP}
        is24Hours={company.TimeFormat.includes('H')}
        isVisible={isEditingSplitTime}
        onCancel={() => setIsEditingSplitTime(false)}
        onSubmit={(time) => {
          setIsEditingSplitTime(false);
          onSelectSplitTime(time);
        }}
        submitButtonText="Set Start Time"
        time={start ? new DozaraDate(start).formatAs24hTime() : '7:00'}
      />
    </>
  );
}

/** Wheels would be endless. */
const DEFAULT_STEP = Platform.OS === 'android' ? 1 : 5;

const styles = StyleSheet.create({
  add: {
    minHeight: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    paddingHorizontal: 12,
  },
  text: { color: appTheme.colors.letters.primary, fontSize: 16 },
});
