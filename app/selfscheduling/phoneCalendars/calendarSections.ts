import type { PhoneCalendar } from 'app/platform/calendars/phoneCalendars';
import { uniq } from 'es-toolkit/array';
import type { PersonalCalendarItem, PersonalCalendarSection } from '../state';
import { CHECK_BOX_COLORS } from './checkBoxColors';

/** What was saved without a title is called as the phone's own calendar calls it. */
export const titleOf = ({ title }: Pick<PhoneCalendar, 'title'>): string => title || '(No title)';

/**
 * By account, in the order in which the phone names them. Each calendar keeps its colour and its tick,
 * also when others were added to the phone or removed; a new one isn't shown before somebody ticks it.
 */
export function toSections(
  calendars: readonly PhoneCalendar[],
  remembered?: readonly PersonalCalendarSection[],
): PersonalCalendarSection[] {
  const known = new Map(
    remembered?.flatMap(({ data }) => data).map((calendar) => [calendar.id, calendar]),
  );
  let count = 0;
  function toItem({ id, source, ...calendar }: PhoneCalendar): PersonalCalendarItem {
    const index = count++;
    const nextColor = CHECK_BOX_COLORS[index % CHECK_BOX_COLORS.length] as string;
    const { color = nextColor, isChecked = false } = known.get(id) ?? {};
    return {
      id,
      title: titleOf(calendar),
      source,
      index,
      color,
      isChecked: remembered && isChecked,
    };
  }
  return uniq(calendars.map(({ source }) => source)).map((account) => ({
    title: account,
    data: calendars
      .filter(({ source }) => source === account)
      .sort((a, b) => titleOf(a).localeCompare(titleOf(b)))
      .map(toItem),
  }));
}

type Marks = Partial<Pick<PersonalCalendarItem, 'color' | 'isChecked'>>;

/** Without an id, all of them. */
export const markCalendars = (
  sections: readonly PersonalCalendarSection[],
  marks: Marks,
  calendarId?: string,
): PersonalCalendarSection[] =>
  sections.map(({ title, data }) => ({
    title,
    data: data.map((calendar) =>
      calendarId === undefined || calendar.id === calendarId ? { ...calendar, ...marks } : calendar,
    ),
  }));

/** Of what the phone has kept. Whatever is damaged counts as never chosen. */
export function readSections(kept: unknown): PersonalCalendarSection[] | undefined {
  if (kept === undefined) return undefined;
  const sections: Partial<PersonalCalendarSection | null>[] = Array.isArray(kept) ? kept : [];
  return sections.map((section) => ({
    title: String(section?.title),
    data: Array.isArray(section?.data) ? section.data.filter(isCalendar) : [],
  }));
}

const isCalendar = (kept: Partial<PersonalCalendarItem> | null) =>
  typeof kept?.id === 'string' && CHECK_BOX_COLORS.some((color) => color === kept.color);
