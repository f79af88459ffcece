import { describeLastDay } from 'app/foundation/dates';
import { PhoneNumberTypeStringValueLookup } from 'app/foundation/sharedTypes';
import { scheduleFormatters } from 'app/kit';
import { navigate } from 'app/session/navigation';
import type { LocationDto } from '../data/apiTypes';
import type { DetailPhoneNumber, ScheduleEntryDetail } from '../data/entryDetail';
import type { DetailRowItem } from './rows/detailRowItem';

interface ShownWith {
  /** None in a company that doesn't show them. */
  locations: LocationDto[];
  isScheduleViewShown: boolean;
  companyTimeFormat: string;
}

/** What can be told of an entry, and of a request for one. */
export type DetailedRecord = Pick<
  ScheduleEntryDetail,
  | 'Date'
  | 'StaffMember'
  | 'StaffDisplayFormat'
  | 'Task'
  | 'StartDateTimeLocal'
  | 'EndDateTimeLocal'
  | 'IsStruck'
  | 'IsCredit'
  | 'IsPagerNumberPageable'
  | 'ScheduleViews'
  | 'CurrentUserCanViewScheduleViews'
  | 'Note'
> &
  Partial<Pick<ScheduleEntryDetail, 'TimeDisplayFormat' | 'Tags'>> & {
    /** What a request asks for, where that isn't the entry itself. */
    RequestedChange?: string;
  };

export function buildDetailRows(
  entry: DetailedRecord,
  { locations, isScheduleViewShown, companyTimeFormat }: ShownWith,
): DetailRowItem[] {
  const { Task, StaffMember, StartDateTimeLocal, EndDateTimeLocal, ScheduleViews } = entry;
  const { IsStruck: struck, IsCredit: credit, StaffDisplayFormat: staffDisplayFormat } = entry;
  const timeFormat = scheduleFormatters.timeFormatOf(entry, companyTimeFormat);
  const shouldDisplay = locations.length > 0;

  return [
    textRow('Request', 'text', entry.RequestedChange),
    { label: 'Date', type: 'date', value: entry.Date },
    {
      label: 'Staff',
      type: 'staff',
      value: StaffMember,
      databag: { struck, staffDisplayFormat },
    },
    { label: 'Task', type: 'task', value: Task, databag: { struck, credit } },
    {
      label: 'Location',
      type: 'location',
      value: locations,
      databag: { navigate, shouldDisplay },
      hidden: !shouldDisplay,
    },
    {
      label: 'Schedule View',
      type: 'scheduleView',
      value: ScheduleViews,
      databag: { navigate },
      hidden:
        !isScheduleViewShown || !entry.CurrentUserCanViewScheduleViews || !ScheduleViews?.length,
    },
    {
      label: 'Start Time',
      type: 'time',
      value: StartDateTimeLocal,
      databag: { timeFormat, struck },
      hidden: !Task.ShowStartTime || !StartDateTimeLocal,
    },
    {
      label: 'End Time',
      type: 'time',
      value: EndDateTimeLocal,
      databag: { timeFormat, struck, day: describeLastDay(entry.Date, EndDateTimeLocal) },
      hidden: !Task.ShowEndTime || !EndDateTimeLocal,
    },
    ...buildStaffPhoneNumbers(StaffMember.PhoneNumbers),
    textRow('Staff Contact Instructions', 'html', StaffMember.ContactInstructions),
    textRow('Task Contact Instructions', 'html', Task.ContactInstructions),
    textRow('Task Extension', 'extension', Task.Extension),
    textRow('Note', 'text', entry.Note),
    { label: 'Assignment Tags', type: 'tag', value: entry.Tags, hidden: !entry.Tags?.length },
  ];
}

const textRow = (
  label: string,
  type: 'html' | 'extension' | 'text',
  value?: string | null,
): DetailRowItem => ({ label, type, value, hidden: !value });

function buildStaffPhoneNumbers(phoneNumbers: DetailPhoneNumber[] = []): DetailRowItem[] {
  return phoneNumbers.map(({ Type, Number: number, LinkOverride, IsBaseNumber }) => ({
    label: Type ?? 'Phone',
    type: 'phone',
    value: number,
    hidden: !number,
    databag: {
      phoneNumberType:
        PhoneNumberTypeStringValueLookup[Type as keyof typeof PhoneNumberTypeStringValueLookup],
      contactLinkOverride: LinkOverride,
      isBaseNumber: IsBaseNumber,
    },
  }));
}
