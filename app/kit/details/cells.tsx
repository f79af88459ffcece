import {
  type CompanyDateConventions,
  type DateInput,
  DozaraDate,
  withLastDay,
} from 'app/foundation/dates';
import { StyleSheet, View } from 'react-native';
import { BasicButton } from '../buttons/BasicButton';
import { DozaraIcon } from '../icons/DozaraIcon';
import { FontAwesomeIconNames } from '../icons/iconNames';
import { IconColorType, IconType } from '../icons/iconTypes';
import { StaffLabel, type StaffLabelProps } from '../schedule/StaffLabel';
import {
  formatScheduleEntryTime,
  type TimedEntry,
  timeFormatOf,
} from '../schedule/scheduleFormatters';
import { TaskLabel, type TaskLabelProps } from '../schedule/TaskLabel';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { labelStyles } from '../theme/labelStyles';
import { appTheme } from '../theme/theme';
import { callNumber, textNumber } from './contact';
import { PhoneNumberLink } from './PhoneNumberLink';

export function DetailsListRowLabel({ text }: { text: string }) {
  return <DozaraText style={styles.label}>{text}</DozaraText>;
}

type DetailsListTextProps = {
  text?: string;
  /** For several lines beside their label. */
  textAlign?: 'right';
  /** Such as a note, which may name a number to call. */
  selectable?: boolean;
};

export function DetailsListText({ text, textAlign, selectable }: DetailsListTextProps) {
  return (
    <DozaraText selectable={selectable} style={{ textAlign }}>
      {text}
    </DozaraText>
  );
}

export function DetailsListDate({ date }: { date: DateInput }) {
  // Without one it would be today's.
  if (!date) return null;
  return <DozaraText>{new DozaraDate(date).formatAsLongDayAndShortDate()}</DozaraText>;
}

type DetailsListTaskProps = Pick<TaskLabelProps, 'task' | 'struck'> & {
  credit?: boolean;
  showCredit?: boolean;
};

export function DetailsListTask({ task, struck, credit, showCredit }: DetailsListTaskProps) {
  return (
    <View style={styles.task}>
      <TaskLabel struck={struck} task={task} />
      {showCredit && !credit && <NoCreditIcon />}
    </View>
  );
}

export function NoCreditIcon() {
  return (
    <DozaraIcon
      iconColor={IconColorType.DANGER}
      iconName={FontAwesomeIconNames.NoCreditBan}
      iconType={IconType.FontAwesome5}
      testId="No credit"
    />
  );
}

type DetailsListStaffLabelProps = { staffMember?: StaffLabelProps['staff']; struck?: boolean };

export function DetailsListStaffLabel({ staffMember, struck }: DetailsListStaffLabelProps) {
  return (
    <StaffLabel
      includeLastName
      isWhole
      staff={staffMember}
      struck={struck}
      usePriorityOpenShiftsTags
    />
  );
}

type DetailsListScheduleEntryTimeProps = {
  scheduleEntry?: TimedEntry & { Date?: string; TimeDisplayFormat?: string; IsStruck?: boolean };
  currentCompany: CompanyDateConventions;
};

export function DetailsListScheduleEntryTime({
  scheduleEntry: entry,
  currentCompany,
}: DetailsListScheduleEntryTimeProps) {
  if (!entry) return null;
  const format = timeFormatOf(entry, currentCompany.TimeFormat ?? undefined);
  return (
    <DozaraText style={entry.IsStruck && labelStyles.struckText}>
      {withLastDay(
        formatScheduleEntryTime(entry, '', format),
        entry.Date,
        entry.Task?.ShowEndTime ? entry.EndDateTimeLocal : null,
      )}
    </DozaraText>
  );
}

type DetailsListPhoneNumberProps = {
  phoneNumber: string;
  /** What is dialled, where that is not what is shown. */
  phoneNumberOverride?: string;
  disableText?: boolean;
};

export function DetailsListPhoneNumber({
  phoneNumber,
  phoneNumberOverride,
  disableText = false,
}: DetailsListPhoneNumberProps) {
  const number = phoneNumberOverride || phoneNumber;
  return (
    <View style={styles.phone}>
      <PhoneNumberLink number={phoneNumber} onPress={() => callNumber(number)} />
      {!disableText && (
        <BasicButton
          accessibilityLabel={`Text ${phoneNumber}`}
          backgroundColor={appTheme.colors.strong.success}
          onPress={() => textNumber(number)}
          style={styles.textButton}
          textColor={Colors.White}
          title="Text"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { fontWeight: 'bold' },
  task: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  phone: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
  },
  textButton: { paddingHorizontal: 12 },
});
