import type { PhoneNumberType, StaffDisplayFormat } from 'app/foundation/sharedTypes';
import type { navigate } from 'app/session/navigation';
import type { LocationDto } from '../../data/apiTypes';
import type { EntryTag } from '../../data/entryDetail';
import type { EntryScheduleView, StaffMember, Task } from '../../data/listItem';

/** Goes to a page with more values than fit into a row: `navigate` or `push`. */
export type Navigate = typeof navigate;

interface TypedRow<Type extends string, Value, Databag = undefined> {
  type: Type;
  value?: Value | null;
  databag: Databag;
}

type PlainRow<Type extends string, Value> = Omit<TypedRow<Type, Value>, 'databag'> & {
  databag?: undefined;
};

/** One line of a record: what it is called, and a value drawn by its type. */
export type DetailRowItem = { label: string; hidden?: boolean } & (
  | PlainRow<'text' | 'html' | 'extension' | 'date', string>
  | PlainRow<'tag', EntryTag[]>
  | TypedRow<
      'staff',
      StaffMember,
      /** The default format is that of the app's own labels. */
      { struck?: boolean; staffDisplayFormat?: StaffDisplayFormat }
    >
  | TypedRow<
      'task',
      Pick<Task, 'Name' | 'Abbreviation' | 'Style'>,
      { struck?: boolean; credit?: boolean }
    >
  | TypedRow<
      'time',
      string,
      /** The day is told only where it isn't that of the record. */
      { timeFormat: string; struck?: boolean; day?: string }
    >
  | TypedRow<'phone', string, PhoneDatabag>
  | TypedRow<'scheduleView', EntryScheduleView[], { navigate: Navigate }>
  | TypedRow<'location', LocationDto[], { navigate: Navigate; shouldDisplay: boolean }>
);

export type RowOfType<Type extends DetailRowItem['type']> = Extract<DetailRowItem, { type: Type }>;

export interface PhoneDatabag {
  /** What is dialled, where that is not what is shown. */
  phoneNumberOverride?: string;
  phoneNumberType?: PhoneNumberType;
  /** Opened in place of a call or a text. */
  contactLinkOverride?: string | null;
  /** The one that the service itself reaches the person by. */
  isBaseNumber?: boolean;
}

export type ScheduleEntryDetailRowProps = {
  item: DetailRowItem;
  /** The kinds of numbers that get no button for a text. */
  nonTextablePhoneNumberTypes: ReadonlySet<PhoneNumberType>;
  isPagerNumberPageable?: boolean;
  onPressPage: () => void;
  handleDateFieldError?: (error: unknown) => void;
};
