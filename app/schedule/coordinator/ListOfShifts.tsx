import { DozaraDate } from 'app/foundation/dates';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ReactNode } from 'react';
import { HorizontalDatePicker, HybridDatePicker } from '../calendar';
import type { ScheduleListItem } from '../data/listItem';
import type { ScheduleData } from '../data/scheduleData';
import { ScheduleEntryList } from '../list/ScheduleEntryList';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../state/context';
import { getScheduleContextDate, getSelectedDateChangeTrigger } from '../state/contextSelectors';
import { getScheduleViewTypeTestId, type ScheduleViewType } from '../state/scheduleViews';
import { getScheduleSearchText } from '../state/search';
import { useIsOn } from './useIsOn';

export type ShiftsProps = {
  schedule: ScheduleData;
  viewType: ScheduleViewType;
  scheduleViewKey?: string;
  /** Home's list or month is chosen apart from that of the other schedules. */
  isHomeModeOwn: boolean;
  onPressScheduleEntry: (entry: ScheduleListItem) => void;
  renderContentHeader?: () => ReactNode;
};

/** Day by day, under the week that the list stands in. */
export function ListOfShifts(props: ShiftsProps) {
  const { schedule, viewType } = props;
  const dispatch = useThunkDispatch();
  const isWeekExpandable = useIsOn(FeatureKey.MobileHybridScheduleListView);

  function openEntry(entry: ScheduleListItem) {
    props.onPressScheduleEntry(entry);
    // Back from the details, the list begins at that day.
    const day = new DozaraDate(entry.Date);
    dispatch(setSelectedScheduleDate(day, ScheduleDateUpdateSource.ListView));
  }

  return (
    <>
      {isWeekExpandable ? (
        <HybridDatePicker testID={getScheduleViewTypeTestId(viewType)} />
      ) : (
        <HorizontalDatePicker />
      )}
      {props.renderContentHeader?.()}
      <ScheduleEntryList
        content={schedule.content}
        endDay={schedule.endDay}
        isHideNoCreditEnabled={schedule.isHideNoCreditEnabled}
        isOrganizationQuickLink={schedule.isOrganizationQuickLink}
        onPressScheduleEntry={openEntry}
        scheduleDateUpdateSource={useAppSelector(getSelectedDateChangeTrigger)}
        scheduleEntries={schedule.scheduleEntries}
        scheduleViewKey={props.scheduleViewKey}
        searchText={useAppSelector(getScheduleSearchText)}
        selectedCompany={useAppSelector(getSelectedCompanyOrThrow)}
        selectedDay={useAppSelector(getScheduleContextDate)}
        staffDisplayFormat={schedule.staffDisplayFormat}
        startDay={schedule.startDay}
        viewType={viewType}
      />
    </>
  );
}
