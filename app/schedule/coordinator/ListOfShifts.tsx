import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { CLOSED_CALENDAR_HEIGHT, Later } from 'app/kit';
import type { ReactNode } from 'react';
import type { ScheduleListItem } from '../data/listItem';
import type { ScheduleData } from '../data/scheduleData';
import {
  HORIZONTAL_DATE_PICKER_HEIGHT,
  HorizontalDatePicker,
  HybridDatePicker,
} from '../datePickers';
import { getScheduleViewTypeTestId, type ScheduleViewType } from '../state/scheduleViews';
import { ShiftList } from './ShiftList';

export type ShiftsProps = {
  schedule: ScheduleData;
  viewType: ScheduleViewType;
  /** Home's list or month is chosen apart from that of the other schedules. */
  isHomeModeOwn: boolean;
  onPressScheduleEntry: (entry: ScheduleListItem) => void;
  renderContentHeader?: () => ReactNode;
};

/** Day by day, under the week that the list stands in. */
export function ListOfShifts(props: ShiftsProps) {
  const isWeekExpandable = useIsOn(FeatureKey.MobileHybridScheduleListView);
  return (
    <>
      {isWeekExpandable ? (
        <Later height={CLOSED_CALENDAR_HEIGHT}>
          <HybridDatePicker testID={getScheduleViewTypeTestId(props.viewType)} />
        </Later>
      ) : (
        <Later height={HORIZONTAL_DATE_PICKER_HEIGHT}>
          <HorizontalDatePicker />
        </Later>
      )}
      {props.renderContentHeader?.()}
      <ShiftList
        onPressScheduleEntry={props.onPressScheduleEntry}
        schedule={props.schedule}
        viewType={props.viewType}
      />
    </>
  );
}
