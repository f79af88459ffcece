import { DozaraDate } from 'app/foundation/dates';
import {
  DozaraText,
  findWholeNumber,
  labelStyles,
  NoCreditIcon,
  StaffLabel,
  TagLabel,
  TaskLabel,
} from 'app/kit';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { StaffDisplayLabel } from '../../list/rows/StaffDisplayLabel';
import type { RowOfType, ScheduleEntryDetailRowProps } from './detailRowItem';
import { ItemHtmlElement } from './ItemHtmlElement';
import { LocationRow } from './LocationRow';
import { makePhoneNumberActions, makePhoneNumberItemProps } from './phoneActions';
import { ScheduleEntryDetailPhoneNumber } from './ScheduleEntryDetailPhoneNumber';
import { ScheduleViewsRow } from './ScheduleViewsRow';

/** The value of a row, drawn by the row's type. */
export function ItemValueComponent(props: ScheduleEntryDetailRowProps) {
  const { item } = props;
  switch (item.type) {
    case 'text':
      return (
        <DozaraText selectable style={styles.text}>
          {item.value}
        </DozaraText>
      );
    case 'date':
      return <ItemDateField onError={props.handleDateFieldError} value={item.value} />;
    case 'staff':
      return <ItemStaffLabel {...item} />;
    case 'task':
      return <ItemTaskLabel {...item} />;
    case 'time':
      return <ItemTimeField {...item} />;
    case 'phone': {
      const phone = makePhoneNumberItemProps(props);
      return phone && <ScheduleEntryDetailPhoneNumber {...phone} />;
    }
    case 'html':
      return <ItemHtmlElement html={item.value ?? ''} />;
    case 'extension':
      return <ItemExtension extension={item.value ?? ''} />;
    case 'tag':
      return item.value?.map((tag) => <TagLabel key={tag.TagKey} tag={tag} />);
    case 'scheduleView':
      return <ScheduleViewsRow {...item.databag} scheduleViews={item.value} />;
    case 'location':
      return <LocationRow {...item.databag} locations={item.value} />;
  }
}

type ItemDateFieldProps = { value?: string | null; onError?: (error: unknown) => void };

function ItemDateField({ value, onError }: ItemDateFieldProps) {
  const { text, error } = readLongDate(value);
  const report = useEffectEvent((problem: unknown) => onError?.(problem));
  const isUnreadable = error !== undefined;

  useEffect(
    function reportUnreadableDate() {
      if (isUnreadable) report(error);
    },
    [isUnreadable],
  );
  return text ? <DozaraText style={styles.alignedToEnd}>{text}</DozaraText> : null;
}

function readLongDate(value?: string | null): { text?: string; error?: unknown } {
  try {
    // Without a value the date would be today's.
    if (!value) throw new RangeError('Missing date');
    return { text: new DozaraDate(value).formatAsLongDate() };
  } catch (error) {
    return { error };
  }
}

function ItemStaffLabel({ value: staff, databag }: RowOfType<'staff'>) {
  const { struck, staffDisplayFormat } = databag;
  if (!staff) return null;
  if (staffDisplayFormat) {
    return (
      <StaffDisplayLabel
        isWhole
        staff={staff}
        staffDisplayFormat={staffDisplayFormat}
        struck={struck}
      />
    );
  }
  return <StaffLabel includeLastName isWhole staff={staff} struck={struck} />;
}

function ItemTaskLabel({ value: task, databag: { struck, credit } }: RowOfType<'task'>) {
  if (!task) return null;
  return (
    <View style={styles.task}>
      <TaskLabel struck={struck} task={task} />
      {credit !== true && <NoCreditIcon />}
    </View>
  );
}

function ItemTimeField({ value, databag: { timeFormat, struck, day } }: RowOfType<'time'>) {
  const time = formatWallClockTime(value ?? '', timeFormat);
  return (
    <DozaraText style={struck && labelStyles.struckText}>
      {day ? `${time}, ${day}` : time}
    </DozaraText>
  );
}

const DAY_AND_TIME = /^(\d{4}-\d\d-\d\d)(?:T(\d\d:\d\d))?/;
const HOUR_OF_DAYS_WITHOUT_TIME = '07:00';

/** Drops a zone that follows: the time is that of the clock at work, wherever the phone is. */
function formatWallClockTime(text: string, timeFormat: string): string {
  const [, day, time = HOUR_OF_DAYS_WITHOUT_TIME] = text.match(DAY_AND_TIME) ?? [];
  return day ? new DozaraDate(`${day}T${time}:00`).format(timeFormat) : '';
}

function ItemExtension({ extension }: { extension: string }) {
  const digits = findWholeNumber(extension);
  if (!digits) return <DozaraText>{extension}</DozaraText>;
  const { onPressPhoneNumber } = makePhoneNumberActions({
    phoneNumber: extension,
    phoneNumberOverride: digits,
  });
  return (
    <ScheduleEntryDetailPhoneNumber
      onPressPhoneNumber={onPressPhoneNumber}
      phoneNumber={extension}
    />
  );
}

const styles = StyleSheet.create({
  /** Breaks an address that is longer than a line. */
  text: { maxWidth: '100%', lineHeight: 20 },
  alignedToEnd: { textAlign: 'right' },
  task: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
