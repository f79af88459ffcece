import { formatCompanyDate } from 'app/foundation/dates';
import { codeOf, SwapType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { appTheme, DozaraText, NamedStaff, nameOrGap, scheduleFormatters } from 'app/kit';
import { LocationRow, ScheduleViewsRow } from 'app/schedule';
import type { StaffMember } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { isScheduleViewsEnabled, useNavItemsInfoOrThrow } from 'app/session/navItems';
import { navigate, push } from 'app/session/navigation';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SwapItem } from '../state';
import { CaptionedRow } from './CaptionedRow';
import { formatEntryTime } from './formatEntryTime';

type SwapEntryRowProps = {
  swap: Omit<SwapItem, 'RequestKey' | 'BundleKey' | 'SwapDisplayStatus' | 'Status'>;
  /** In the older design it's open who keeps the credit. */
  isClassic?: boolean;
  /** A button can't hold another: places and views are read here, and opened on the swap's own screen. */
  isWithinButton?: boolean;
  /** What speaks against it: the first is told. */
  scheduleEntryError?: readonly { Message: string }[];
};

/** One assignment that changes hands: what and when, from whom, and to whom. */
export function SwapEntryRow({
  swap,
  isClassic = false,
  isWithinButton = false,
  scheduleEntryError: [error] = [],
}: SwapEntryRowProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { IsDisplayLocationsOnMobileScheduleEntriesEnabled: hasLocations = false } =
    useNavItemsInfoOrThrow();
  const hasViews = useAppSelector(isScheduleViewsEnabled);
  const { Task: task, Locations: locations, ScheduleViews: views } = swap;
  const color = scheduleFormatters.formatColor(task.Style?.ColorForegroundHex);
  const backgroundColor = scheduleFormatters.formatColor(task.Style?.ColorBackgroundHex);

  const isCreditShown = Boolean(swap.IsCredit && swap.Credit);
  const isCreditMoving = swap.SwapType === SwapType.CreditGoesToNewStaffStrikesOldShift;
  const person = (caption: string, staff: StaffMember, hasCredit: boolean) => (
    <CaptionedRow caption={isClassic ? caption.toUpperCase() : caption}>
      <View style={styles.person}>
        <NamedStaff staff={staff} />
        {isCreditShown && (isClassic || hasCredit) && (
          <DozaraText style={styles.credit}>{`Credit: ${swap.Credit}`}</DozaraText>
        )}
      </View>
    </CaptionedRow>
  );

  const listed = (names: string[] = [], list: ReactNode) =>
    isWithinButton || names.length === 1 ? (
      <DozaraText style={styles.name}>{names.join(', ')}</DozaraText>
    ) : (
      list
    );

  return (
    <View>
      <View style={[styles.assignment, { backgroundColor }]}>
        <DozaraText style={[styles.task, { color }]}>{swap.DisplayName || codeOf(task)}</DozaraText>
        <DozaraText style={[styles.time, { color }]}>{formatEntryTime(swap, company)}</DozaraText>
        <DozaraText style={{ color }}>{formatCompanyDate(swap.Date, company)}</DozaraText>
      </View>
      {hasLocations && Boolean(locations?.length) && (
        <CaptionedRow caption="Location">
          {listed(
            locations?.map(({ name }) => nameOrGap(name)),
            <LocationRow locations={locations} navigate={navigate} shouldDisplay />,
          )}
        </CaptionedRow>
      )}
      {hasViews && Boolean(views?.length) && (
        <CaptionedRow caption="Schedule View">
          {listed(
            views?.map(({ abbreviation }) => nameOrGap(abbreviation)),
            <ScheduleViewsRow navigate={push} scheduleViews={views} />,
          )}
        </CaptionedRow>
      )}
      {person('From', swap.OldStaffMember, !isCreditMoving)}
      {person('To', swap.NewStaffMember, isCreditMoving)}
      {error && (
        <DozaraText style={styles.error} testID="SwapCart:Error">
          {error.Message}
        </DozaraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  assignment: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  task: { flexShrink: 1, fontWeight: '900' },
  /** A long task gives way: broken after its dash, a time is misread. */
  time: { flexGrow: 1, flexShrink: 0 },
  name: { flexShrink: 1 },
  person: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 4 },
  credit: { marginLeft: 'auto' },
  error: {
    paddingHorizontal: 10,
    paddingBottom: 8,
    color: appTheme.colors.letters.danger,
    lineHeight: 18,
  },
});
