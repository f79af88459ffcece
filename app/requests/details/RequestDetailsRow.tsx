import { type CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import { fullNameOf, RequestType } from 'app/foundation/sharedTypes';
import {
  appTheme,
  Colors,
  DozaraText,
  RowArrow,
  StaffLabel,
  scheduleFormatters,
  TaskLabel,
  TouchButton,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { getRequestTypeText } from '../lists/rows/describeRequest';
import type { RequestDetailsData } from '../state';

const MAX_LABEL_LENGTH = 11;

type RequestDetailsRowProps = {
  requestDetails: RequestDetailsData;
  company: CompanyDateConventions;
  onPress?: () => void;
};

/** What is asked for, and the way to all about it. */
export function RequestDetailsRow({ requestDetails, company, onPress }: RequestDetailsRowProps) {
  const { Date: date, Task, StaffMember, RequestType: type } = requestDetails;
  const timeFormat = company.TimeFormat ?? undefined;
  const time = scheduleFormatters.formatScheduleEntryTime(requestDetails, '', timeFormat);
  const isRemoval = type === RequestType.Delete;
  return (
    <TouchButton disabled={!onPress} onPress={onPress} style={styles.row}>
      <View style={styles.when}>
        <DozaraText style={styles.grey}>
          {date ? new DozaraDate(date).formatAsShortDateYearForCompany(company) : 'Invalid Date'}
        </DozaraText>
        {time !== '' && <DozaraText style={styles.grey}>{time}</DozaraText>}
      </View>
      <View style={styles.what}>
        <View style={styles.labels}>
          {(isRemoval || type === RequestType.Add) && (
            <DozaraText style={[styles.grey, isRemoval && styles.removal]}>
              {getRequestTypeText(type)}
            </DozaraText>
          )}
          <TaskLabel isNamedBeside maxLength={MAX_LABEL_LENGTH} task={Task} />
          <StaffLabel isNamedBeside maxLength={MAX_LABEL_LENGTH} staff={StaffMember} />
        </View>
        {/* Two people may share the abbreviation. */}
        <DozaraText style={styles.grey}>
          {[Task.Name, fullNameOf(StaffMember)].filter(Boolean).join(', ')}
        </DozaraText>
      </View>
      <RowArrow />
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 15,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: Colors.MediumLightGrey,
  },
  when: {
    minWidth: 75,
    paddingVertical: 4,
    paddingRight: 10,
    borderRightWidth: 1,
    borderRightColor: Colors.LightGrey,
  },
  what: { flex: 1, gap: 4 },
  labels: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  grey: { color: appTheme.colors.coolGray[600], lineHeight: 18 },
  removal: { color: appTheme.colors.letters.danger },
});
