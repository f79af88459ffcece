import { KeptSearchedList } from 'app/answers';
import { DateFormatPatterns, formatDate } from 'app/foundation/dates';
import {
  Colors,
  DozaraText,
  InformationBar,
  lineBelow,
  missingRows,
  NothingHere,
  readableWidth,
} from 'app/kit';
import type { StaffMember } from 'app/schedule/state';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AllowedSwapStaff, SwappedEntry } from '../state';
import { ColleagueRow } from './ColleagueRow';
import { groupStaff } from './groupStaff';
import { SwapHeader } from './SwapHeader';

type SelectStaffProps = {
  /** What is to be given away. */
  scheduleEntry: SwappedEntry;
  /** Who may take it, as far as the filter leaves them. */
  allowedStaffEntries: readonly AllowedSwapStaff[];
  /** So many rows more can't be shown. */
  missing: number;
  onSelectStaff: (staff: StaffMember) => void;
  isFilterApplied?: boolean;
  /** Where the page says by itself what is given away. */
  hideHeader?: boolean;
};

/** Colleagues to choose from, with what they already work that day. */
export function SelectStaff({
  scheduleEntry,
  allowedStaffEntries,
  missing,
  onSelectStaff,
  isFilterApplied = false,
  hideHeader = false,
}: SelectStaffProps) {
  const colleagues = useMemo(() => groupStaff(allowedStaffEntries), [allowedStaffEntries]);
  const gap = missingRows(missing, 'colleague');

  return (
    <View style={styles.page}>
      {!hideHeader && <SwapHeader scheduleEntry={scheduleEntry} titleText="You are moving:" />}
      <InformationBar isFitlerApplied={isFilterApplied} text="Tap staff to move assignment." />
      <View style={styles.headings}>
        <DozaraText style={styles.heading}>
          {formatDate(scheduleEntry.Date, DateFormatPatterns.shortDayAndShortDate).toUpperCase()}
        </DozaraText>
        <DozaraText style={styles.heading}>CURRENT</DozaraText>
      </View>
      {colleagues.length > 0 ? (
        <KeptSearchedList
          data={colleagues}
          ListHeaderComponent={gap}
          keyExtractor={({ staff }) => staff.StaffMemberKey}
          renderItem={({ item, index }) => (
            <ColleagueRow colleague={item} isShaded={index % 2 === 1} onPress={onSelectStaff} />
          )}
          searchedFor={String(colleagues.length)}
        />
      ) : (
        (gap ?? <NothingHere text="No Staff Available" />)
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  headings: {
    ...readableWidth,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingVertical: 6,
    ...lineBelow,
  },
  heading: { color: Colors.DisabledDarkerGrey, fontSize: 13, fontWeight: '600' },
});
