import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { SLIDING_SEARCH_HEIGHT, SlidingSearch } from 'app/kit';
import {
  clearDailyScheduleSearch,
  getDailyScheduleSearchText,
  isDailyScheduleSearchVisible,
  setDailyScheduleSearch,
  toggleDailyScheduleSearchVisible,
} from 'app/schedule/state';
import { debounce } from 'es-toolkit/function';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const TYPING_MS = 500;

/** Above the date, which stays in view. People are looked for once nothing was typed for a moment. */
export function DailyScheduleSearch() {
  const dispatch = useThunkDispatch();
  const isVisible = useAppSelector(isDailyScheduleSearchVisible);
  const [search] = useState(() =>
    debounce((text: string) => void dispatch(setDailyScheduleSearch(text)), TYPING_MS),
  );
  useEffect(() => () => search.cancel(), [search]);

  return (
    <View style={[styles.place, isVisible && styles.open]}>
      <SlidingSearch
        isVisible={isVisible}
        onCancel={() => dispatch(toggleDailyScheduleSearchVisible())}
        onClear={() => {
          search.cancel();
          dispatch(clearDailyScheduleSearch());
        }}
        onSearchTextChange={search}
        searchText={useAppSelector(getDailyScheduleSearchText)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { zIndex: 1 },
  open: { height: SLIDING_SEARCH_HEIGHT },
});
