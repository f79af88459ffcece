import type { CompanyDateConventions } from 'app/foundation/dates';
import { countGaps } from 'app/foundation/records';
import {
  appTheme,
  BasicButton,
  Colors,
  DetailsListDate,
  DetailsListPhoneNumber,
  type DetailsListRow,
  DetailsListRowLabel,
  DetailsListScheduleEntryTime,
  DetailsListStaffLabel,
  DetailsListTask,
  DetailsListText,
  DozaraText,
  missingRows,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { isPatientData } from '../patientData';
import type { DailyCase, DailyCaseField, EncounterStaffMember } from '../types';

interface RowContext {
  company: CompanyDateConventions;
  /** The patient's data isn't unlocked. */
  isPatientHidden: boolean;
  /** For those who may know more about the surgeon. */
  onPressSurgeon?: () => void;
}

export const labelled = (text: string) => ({
  key: text,
  labelRenderer: DetailsListRowLabel,
  labelProps: { text },
});

export const textCell = (text?: string | null) => ({
  valueRenderer: DetailsListText,
  valueProps: { text, textAlign: 'right' },
});

/** A case from top to bottom. */
export function caseRows(dailyCase: DailyCase, context: RowContext): DetailsListRow[] {
  const { Task: task, IsStruck: struck, Fields } = dailyCase;
  return [
    {
      ...labelled('Date'),
      valueRenderer: DetailsListDate,
      valueProps: { date: dailyCase.Date },
    },
    {
      ...labelled('Location'),
      valueRenderer: DetailsListTask,
      valueProps: { task, struck },
      hideCondition: !task,
    },
    {
      ...labelled('Time'),
      valueRenderer: DetailsListScheduleEntryTime,
      valueProps: { scheduleEntry: dailyCase, currentCompany: context.company },
      hideCondition: !task?.ShowStartTime && !task?.ShowEndTime,
    },
    staffRow('Direct Providers', dailyCase.DirectProviderStaffLabel, {
      staff: dailyCase.DirectProviders,
      struck,
    }),
    staffRow('Supervisors', dailyCase.SupervisorStaffLabel, {
      staff: dailyCase.Supervisors,
      struck,
    }),
    ...countGaps(Fields).items.map((field, position) => ({
      ...labelled(field.Label),
      // Two fields may have the same name.
      key: `Field ${position}`,
      isHiddenPhi: isPatientData(field) && context.isPatientHidden,
      ...cellOf(field, context),
    })),
  ];
}

/** The company names these rows itself. Without any name it has no such people. */
const staffRow = (
  usualLabel: string,
  label: string | null | undefined,
  valueProps: StaffNamesProps,
): DetailsListRow => ({
  ...labelled(label || usualLabel),
  key: usualLabel,
  valueRenderer: StaffNames,
  valueProps,
  hideCondition: label === null || label === undefined,
});

function cellOf(
  { Label, Value: value, IsPhoneNumber }: DailyCaseField,
  { onPressSurgeon }: RowContext,
): Pick<DetailsListRow, 'valueRenderer' | 'valueProps'> {
  // A masked one can't be called.
  if (IsPhoneNumber && value && /\d/.test(value)) {
    return { valueRenderer: DetailsListPhoneNumber, valueProps: { phoneNumber: value } };
  }
  if (!IsPhoneNumber && Label === 'Surgeon' && onPressSurgeon) {
    return { valueRenderer: SurgeonRenderer, valueProps: { name: value, onPress: onPressSurgeon } };
  }
  return textCell(value);
}

type StaffNamesProps = { staff?: (EncounterStaffMember | null)[] | null; struck?: boolean };

function StaffNames({ staff, struck }: StaffNamesProps) {
  const { items, missing } = countGaps(staff);
  return (
    <View style={styles.staff}>
      {items.map((member) => (
        <DetailsListStaffLabel key={member.StaffMemberKey} staffMember={member} struck={struck} />
      ))}
      {missingRows(missing, 'staff member')}
    </View>
  );
}

const SurgeonRenderer = ({ name, onPress }: { name?: string; onPress: () => void }) => (
  <View style={styles.surgeon}>
    <DozaraText style={styles.name}>{name}</DozaraText>
    <BasicButton
      backgroundColor={appTheme.colors.strong.success}
      onPress={onPress}
      style={styles.details}
      textColor={Colors.White}
      title="Details"
    />
  </View>
);

const styles = StyleSheet.create({
  staff: { alignItems: 'flex-end', gap: 4 },
  surgeon: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
  },
  name: { flexShrink: 1, textAlign: 'right' },
  details: { paddingHorizontal: 12 },
});
