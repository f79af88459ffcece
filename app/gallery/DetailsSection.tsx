import {
  Column,
  ColumnHelper,
  DetailsList,
  DetailsListDate,
  DetailsListPhoneNumber,
  DetailsListRowLabel,
  DetailsListScheduleEntryTime,
  DetailsListStaffLabel,
  DetailsListTask,
  DetailsListText,
  DozaraText,
} from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

const task = {
  Name: 'Intensive Care Day',
  Abbreviation: 'ICU D',
  Style: { ColorForegroundHex: 'FFFFFF', ColorBackgroundHex: '1D5A96' },
  ShowStartTime: true,
  ShowEndTime: true,
};
const staffMember = {
  FirstName: 'Ada',
  LastName: 'Martínez Ortega',
  Abbreviation: 'AFM',
  Style: { ColorForegroundHex: 'FFFFFF', ColorBackgroundHex: '2F7D32' },
};
const scheduleEntry = {
  Task: task,
  StartDateTimeLocal: '2026-03-10T07:00:00',
  EndDateTimeLocal: '2026-03-10T15:30:00',
};

const row = (text: string, valueRenderer: object, valueProps: object, more: object = {}) => ({
  key: text,
  labelRenderer: DetailsListRowLabel,
  labelProps: { text },
  valueRenderer: valueRenderer as typeof DetailsListText,
  valueProps,
  ...more,
});

const LONG_TEXT = 'The family waits in the room beside the chapel, and wants to be called at once.';

const ROWS = [
  row('Date', DetailsListDate, { date: '2026-03-10' }),
  row('Task', DetailsListTask, { task, showCredit: true }),
  row('Staff', DetailsListStaffLabel, { staffMember }),
  row('Time', DetailsListScheduleEntryTime, { scheduleEntry, currentCompany: {} }),
  row('Phone', DetailsListPhoneNumber, { phoneNumber: '(212) 555-0142' }),
  row('Patient', DetailsListText, { text: 'Ann Lee' }, { isHiddenPhi: true }),
  row('Notes', DetailsListText, { text: LONG_TEXT }, { displayTextUnderLabel: true }),
];

const WAITING = ['Today', 'Wednesday, 30 September'];

export function DetailsSection() {
  const [dates] = useState(() => new ColumnHelper({ initialWidth: 75 }));
  return (
    <GallerySection title="Details">
      <GalleryItem name="DetailsList">
        <DetailsList data={ROWS} phiConfiguredRowProps={{ isEnhancedSecurity: false }} />
      </GalleryItem>
      <GalleryItem name="Column: as wide in every row as in the widest">
        {WAITING.map((date) => (
          <View key={date} style={styles.row}>
            <Column columnHelper={dates}>
              <DozaraText>{date}</DozaraText>
            </Column>
            <DozaraText>Night, 7p-7a</DozaraText>
          </View>
        ))}
      </GalleryItem>
    </GallerySection>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 } });
