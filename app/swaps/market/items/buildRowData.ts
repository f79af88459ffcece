import { countOf } from 'app/foundation/countOf';
import { countGaps } from 'app/foundation/records';
import { fullNameOf, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import {
  AVAILABLE_SHIFT,
  DetailsListDate,
  DetailsListPhoneNumber,
  type DetailsListRow,
  DetailsListRowLabel,
  DetailsListTask,
  DetailsListText,
  NamedStaff,
  scheduleFormatters,
} from 'app/kit';
import { formatNote } from 'app/notes';
import { ItemHtmlElement, LocationRow, ScheduleViewsRow } from 'app/schedule';
import type { LocationDto, StaffMember } from 'app/schedule/state';
import { navigate } from 'app/session/navigation';
import type { ComponentType } from 'react';
import type { SwapMarketItemDetail } from '../types';
import { DetailsListTags, DetailsListTime, TaskExtension } from './itemCells';

interface ShownWith {
  /** From those who want the shift. The button below gives it to them, whoever else was chosen meanwhile. */
  chosenStaff: StaffMember | undefined;
  /** None in a company that doesn't show them. */
  locations: LocationDto[];
  companyTimeFormat: string | undefined;
}

/** A posted shift, value by value. Rows without anything to tell are left out. */
export function buildRowData(item: SwapMarketItemDetail, shownWith: ShownWith): DetailsListRow[] {
  const { chosenStaff, locations, companyTimeFormat } = shownWith;
  const { Task, StaffMember: holder, OriginalStaffMember: former, IsStruck: struck } = item;
  const { StartDateTimeLocal: start, EndDateTimeLocal: end, SwapMarketSwapType: way } = item;
  const timeFormat = scheduleFormatters.timeFormatOf(item, companyTimeFormat);
  const pending = item.IsPendingApproval ? item.PendingStaffMember : undefined;
  const newStaff = chosenStaff ?? pending ?? holder;
  const notes = formatNotes(item);
  const hasTimes = Boolean(start || end);
  const staffLook = { struck, textAlign: 'right' } as const;

  return [
    row('Date', DetailsListDate, { date: item.Date }),
    row('Staff', NamedStaff, { ...staffLook, staff: former ?? holder }),
    ...(newStaff && (former || chosenStaff)
      ? [row('New Staff', NamedStaff, { ...staffLook, staff: newStaff })]
      : []),
    row('Task', DetailsListTask, { task: Task, struck, credit: item.IsCredit }),
    row('Location', LocationRow, { locations, navigate, shouldDisplay: true }, locations.length),
    row(
      'Schedule View',
      ScheduleViewsRow,
      { scheduleViews: item.ScheduleViews, navigate },
      item.ScheduleViews.length,
    ),
    row(
      'Start Time',
      DetailsListTime,
      { date: start, timeFormat, struck },
      Task.ShowStartTime && hasTimes,
    ),
    row(
      'End Time',
      DetailsListTime,
      { date: end, timeFormat, struck, shift: item },
      Task.ShowEndTime && hasTimes,
    ),
    ...countGaps(holder?.PhoneNumbers).items.map(({ Type, Number: phoneNumber }, position) => ({
      ...row(Type, DetailsListPhoneNumber, { phoneNumber }),
      key: String(position),
    })),
    instructions('Staff Contact Instructions', holder?.ContactInstructions),
    instructions('Task Contact Instructions', Task.ContactInstructions),
    row('Task Extension', TaskExtension, { extension: Task.Extension ?? '' }, Task.Extension),
    {
      ...row(
        'Available Shift Type',
        DetailsListText,
        { text: way === SwapMarketSwapType.TwoWay ? '2-Way Swap' : '1-Way Swap' },
        typeof way === 'number',
      ),
      key: AVAILABLE_SHIFT,
    },
    { ...row('Notes', DetailsListText, { text: notes, selectable: true }, notes), ...UNDER_LABEL },
    row('Assignment Tags', DetailsListTags, { tags: countGaps(item.Tags).items }, item.Tags),
  ];
}

function row<Props extends object>(
  label: string,
  valueRenderer: ComponentType<Props>,
  valueProps: NoInfer<Props>,
  ...shownFor: [] | [value: unknown]
): DetailsListRow {
  return {
    key: label,
    labelRenderer: DetailsListRowLabel,
    labelProps: { text: label },
    valueRenderer,
    valueProps,
    hideCondition: shownFor.length > 0 && !shownFor[0],
  };
}

/** For longer texts. */
const UNDER_LABEL = { displayTextUnderLabel: true };

const instructions = (label: string, html: string | null | undefined): DetailsListRow => ({
  ...row(label, ItemHtmlElement, { html: html ?? '' }, html),
  ...UNDER_LABEL,
});

function formatNotes({ Notes, ScheduleNote }: SwapMarketItemDetail): string {
  const { items, missing } = countGaps(Notes);
  const notes = items.map(
    ({ SubmittedUserFirstName: FirstName, SubmittedUserLastName: LastName, Note }) =>
      `${fullNameOf({ FirstName, LastName })}: ${Note}`,
  );
  if (missing > 0) notes.push(`${countOf(missing, 'note')} can't be shown.`);
  if (ScheduleNote) notes.unshift(`Schedule Notes: ${ScheduleNote}`);
  return formatNote(notes.join('\n'));
}
