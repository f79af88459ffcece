import {
  type CompanyDateConventions,
  DozaraDate,
  formatDateOnlyForTestId,
} from 'app/foundation/dates';
import { codeOf, RequestType } from 'app/foundation/sharedTypes';
import {
  appTheme,
  Colors,
  Column,
  type ColumnHelper,
  DozaraIcon,
  DozaraText,
  IconColorType,
  IconType,
  isSmallWidthScreen,
  NoCreditIcon,
  Pressable,
  StaffLabel,
  scheduleFormatters,
  TaskLabel,
} from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isCombined, type ListedRequest } from '../listedRequest';
import { DozaraStackedTag } from './DozaraStackedTag';
import { describeRequest, getListedStatus, getRequestTypeText } from './describeRequest';
import { RequestStatusIcon } from './RequestStatusIcon';

type RequestRowProps = {
  request: ListedRequest;
  company: CompanyDateConventions;
  /** The list's part of the rows' test identifiers. */
  testIdProp: string;
  /** The same for all rows of a list. */
  dateColumn: ColumnHelper;
  onSelectRequest: (request: ListedRequest) => void;
};

export const RequestRow = memo(function RequestRow({
  request,
  company,
  testIdProp,
  dateColumn,
  onSelectRequest,
}: RequestRowProps) {
  const { Task: task, StaffMember: staff, RequestType: type } = request;
  return (
    <Pressable
      accessibilityLabel={describeRequest(request, company)}
      accessibilityRole="button"
      onPress={() => onSelectRequest(request)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={`Requests:${testIdProp}:${testIdOf(request)}`}
    >
      <Column columnHelper={dateColumn} style={styles.date}>
        <Days company={company} request={request} />
      </Column>
      <DozaraText style={[styles.type, type === RequestType.Delete && styles.removal]}>
        {getRequestTypeText(type)}
      </DozaraText>
      <View style={styles.labels}>
        {isCombined(request) ? (
          <DozaraStackedTag
            backgroundColor={task.Style?.ColorBackgroundHex}
            color={task.Style?.ColorForegroundHex}
            label={codeOf(task)}
          />
        ) : (
          <TaskLabel task={task} />
        )}
        <StaffLabel staff={staff} />
      </View>
      <View style={styles.status}>
        <RequestStatusIcon
          isReturnedToSubmitter={request.IsReturnedToSubmitter}
          requestStatus={getListedStatus(request)}
          requestType={type}
        />
        {request.HasNote && (
          <DozaraIcon
            iconColor={IconColorType.GRAY}
            iconName="speaker-notes"
            iconSize="16px"
            iconType={IconType.Material}
          />
        )}
        {!request.IsCredit && <NoCreditIcon />}
      </View>
    </Pressable>
  );
});

type DaysProps = Pick<RequestRowProps, 'request' | 'company'>;

function Days({ request, company }: DaysProps) {
  const write = (date: string) => new DozaraDate(date).formatAsShortDateYearForCompany(company);
  if (isCombined(request)) {
    return (
      <DozaraText style={styles.day}>
        {`${write(request.DateRangeStart)} -\n${write(request.DateRangeEnd)}`}
      </DozaraText>
    );
  }
  const time = scheduleFormatters.formatScheduleEntryTime(
    request,
    '',
    company.TimeFormat ?? undefined,
  );
  return (
    <>
      <DozaraText style={styles.day}>{write(request.Date)}</DozaraText>
      {time !== '' && <DozaraText style={styles.time}>{time}</DozaraText>}
    </>
  );
}

function testIdOf(request: ListedRequest): string {
  const days = isCombined(request)
    ? [request.DateRangeStart, request.DateRangeEnd]
    : [request.Date];
  const date = days.map(formatDateOnlyForTestId).join(' - ');
  return `${date}:${getRequestTypeText(request.RequestType)}:${request.Task.Abbreviation}`;
}

const isSmall = isSmallWidthScreen();

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appTheme.colors.muted[300],
    backgroundColor: Colors.White,
  },
  pressed: { backgroundColor: Colors.BannerBackgroundLightBlue },
  date: { alignItems: 'flex-start' },
  day: { fontSize: 14, fontWeight: '600', lineHeight: 18 },
  time: { fontSize: 14, lineHeight: 18 },
  type: { minWidth: 20, fontSize: 12, textAlign: 'right' },
  removal: { color: appTheme.colors.letters.danger },
  labels: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  status: { width: isSmall ? 30 : 40, alignItems: 'center', gap: 4 },
});
