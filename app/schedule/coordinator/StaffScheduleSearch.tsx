import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { SlidingSearch } from 'app/kit';
import { memo } from 'react';
import { setNewApiShowScheduleSearch } from '../state/appStateActions';
import { getScheduleContextDate } from '../state/contextSelectors';
import {
  clearScheduleSearch,
  getScheduleSearchText,
  isStaffScheduleSearchVisible,
  setScheduleSearch,
  toggleScheduleSearchVisible,
} from '../state/search';

/** Slides down over the schedule's header. What is typed lives in the store. */
export const StaffScheduleSearch = memo(function StaffScheduleSearch({
  isShowDate,
}: {
  isShowDate: boolean;
}) {
  const dispatch = useThunkDispatch();
  return (
    <SlidingSearch
      isShowDate={isShowDate}
      isVisible={useAppSelector(isStaffScheduleSearchVisible)}
      onBlur={() => dispatch(setNewApiShowScheduleSearch(false))}
      onCancel={() => dispatch(toggleScheduleSearchVisible())}
      onClear={() => dispatch(clearScheduleSearch())}
      onSearchTextChange={(text) => dispatch(setScheduleSearch(text))}
      searchText={useAppSelector(getScheduleSearchText)}
      selectedDate={useAppSelector(getScheduleContextDate)}
    />
  );
});
