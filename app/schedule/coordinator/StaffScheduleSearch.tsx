import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { COVERED, SlidingSearch } from 'app/kit';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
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

/** The header that it slides over: nobody sees its buttons meanwhile, so no screen reader stops at them. */
export function BehindSearch({ children }: { children: ReactNode }) {
  const isCovered = useAppSelector(isStaffScheduleSearchVisible);
  return <View {...(isCovered && COVERED)}>{children}</View>;
}
