import { DozaraDate } from 'app/foundation/dates';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ScheduleListItem } from '../data/listItem';
import type { ScheduleData } from '../data/scheduleData';
import { ScheduleEntryList } from '../list/ScheduleEntryList';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../state/context';
import { getScheduleContextDate, getSelectedDateChangeTrigger } from '../state/contextSelectors';
import type { ScheduleViewType } from '../state/scheduleViews';
import { getScheduleSearchText } from '../state/search';

type ShiftListProps = {
  schedule: ScheduleData;
  viewType: ScheduleViewType;
  onPressScheduleEntry: (entry: ScheduleListItem) => void;
};

/** The list of a schedule, which follows the date and the search that its screens share. */
export function ShiftList(props: ShiftListProps) {
  const { schedule } = props;
  const dispatch = useThunkDispatch();

  function openEntry(entry: ScheduleListItem) {
    props.onPressScheduleEntry(entry);
    // Back from the details, the list begins at that day.
    const day = new DozaraDate(entry.Date);
    dispatch(setSelectedScheduleDate(day, ScheduleDateUpdateSource.ListView));
  }

  return (
    <ScheduleEntryList
      content={schedule.content}
      endDay={schedule.endDay}
      isHideNoCreditEnabled={schedule.isHideNoCreditEnabled}
      isOrganizationQuickLink={schedule.isOrganizationQuickLink}
      onPressScheduleEntry={openEntry}
      scheduleDateUpdateSource={useAppSelector(getSelectedDateChangeTrigger)}
      scheduleEntries={schedule.scheduleEntries}
      searchText={useAppSelector(getScheduleSearchText)}
      selectedCompany={useAppSelector(getSelectedCompanyOrThrow)}
      selectedDay={useAppSelector(getScheduleContextDate)}
      staffDisplayFormat={schedule.staffDisplayFormat}
      startDay={schedule.startDay}
      viewType={props.viewType}
    />
  );
}
