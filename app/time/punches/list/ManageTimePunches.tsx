import { Answered, useRecordName } from 'app/answers';
import { DozaraDate } from 'app/foundation/dates';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  BarButton,
  ButtonBar,
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  HeardText,
  IconColorType,
  IconType,
  missingRows,
  PageScroll,
  RowGuard,
  readableWidth,
  TaskLabel,
} from 'app/kit';
import { nameEntry } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext, useWhenInFront } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type ManagedTimePunch,
  useManageTimePunchGetManagedTimePunchesQuery,
} from '../managedPunches';
import { navToTimePunchEdit, type PunchedEntry, type PunchListParams } from '../routes';
import { AttestButton } from './AttestButton';
import { groupPunches } from './groupPunches';
import { PunchBox } from './PunchBox';

/** The punches that somebody has on one assignment, and the way to put them right. */
export function ManageTimePunches({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<PunchListParams>(route) as PunchListParams;
  const { scheduleEntry: entry, isSaveSuccessful } = params;
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useManageTimePunchGetManagedTimePunchesQuery(
    {
      companyKey,
      scheduleKey: entry.ScheduleKey ?? '',
      staffMemberKey: entry.StaffMember.StaffMemberKey,
    },
    ASKED_ON_OPENING,
  );
  // After a change the old list would say that nothing came of it.
  const shown = query.isFetching ? { ...query, currentData: undefined } : query;

  return (
    <View style={styles.page}>
      <Answered query={shown}>
        {({ items, missing }) => (
          <>
            <Assignment entry={entry} />
            {isSaveSuccessful && <SaveCompleted />}
            <Punches missing={missing} params={params} punches={items} />
          </>
        )}
      </Answered>
    </View>
  );
}

ManageTimePunches.navigationOptions = detailsOptions('Manage Time Punches');

function Assignment({ entry }: { entry: PunchedEntry }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  useRecordName(nameEntry(entry, company));
  return (
    <View style={styles.row}>
      <DozaraText style={styles.date}>
        {new DozaraDate(entry.Date).formatAsLongDayAndDateForCompany(company)}
      </DozaraText>
      <TaskLabel task={entry.Task} />
    </View>
  );
}

const SaveCompleted = () => (
  <View style={styles.row}>
    <DozaraIcon
      iconName={FontAwesome5ProIconNames.CircleCheck}
      iconSize="xs"
      iconType={IconType.FontAwesome5Pro}
      iconColor={IconColorType.SUCCESS}
    />
    <HeardText style={styles.saved}>Save Completed!</HeardText>
  </View>
);

type PunchesProps = {
  params: PunchListParams;
  punches: readonly ManagedTimePunch[];
  /** So many more can't be shown. */
  missing: number;
};

function Punches({ params, punches, missing }: PunchesProps) {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const groups = useMemo(() => groupPunches(punches), [punches]);
  const { scheduleEntry: entry } = params;
  const { CurrentUserCanEditTimePunches: canEdit, IsTimePunchAttestationEnabled: isAttested } =
    entry;
  const canAdd = canEdit && !entry.IsScheduleEntryPayrollLocked;
  const canAttest = canEdit && isAttested && groups.some(({ kind }) => kind !== 'missing');
  const open = (punch?: ManagedTimePunch) =>
    whenInFront(() => dispatch(navToTimePunchEdit(params, punch)));

  const gap = missingRows(missing, 'time record');
  return (
    <>
      {gap}
      {groups.length === 0 && !gap ? (
        <DozaraText style={styles.empty}>You have no time punches for this assignment</DozaraText>
      ) : (
        <PageScroll contentContainerStyle={styles.list}>
          {groups.map((group, position) => (
            <RowGuard key={position} of={group}>
              <PunchBox group={group} isAttested={isAttested ?? false} onOpen={open} />
            </RowGuard>
          ))}
        </PageScroll>
      )}
      {(canAdd || canAttest) && (
        <ButtonBar>
          {canAdd && <BarButton onPress={() => open()} title="Add Time Punch" variant="outline" />}
          {canAttest && <AttestButton entry={entry} punches={punches} />}
        </ButtonBar>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.muted[100] },
  row: {
    ...readableWidth,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    backgroundColor: Colors.White,
  },
  date: { fontSize: 16, fontWeight: 'bold' },
  saved: { color: appTheme.colors.letters.success },
  empty: { flex: 1, padding: 24, fontSize: 16, textAlign: 'center' },
  list: { gap: 10, padding: 10 },
});
