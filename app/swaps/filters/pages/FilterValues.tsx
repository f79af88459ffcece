import { Answered, type Query } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, SearchHeader } from 'app/kit';
import { back, RouteKey, useHeaderAction } from 'app/session/navigation';
import { useContext, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type FilterPages, getSelectedFilters, setSelectedFilters } from '../../state';
import { getChosen, toggleValue } from '../chosenValues';
import { countSelectedFilter } from '../filterTexts';
import type { FilterKind } from './filterKinds';
import { type ValueGroup, ValueList } from './ValueList';

type FilterValuesProps = {
  filterPage: FilterPages;
  kind: FilterKind;
  query: Query<readonly ValueGroup[]>;
  testPrefix?: string;
};

/** All values of one kind, to choose from. The filter's own page takes the choice over with "Apply". */
export function FilterValues({ filterPage, kind, query, testPrefix }: FilterValuesProps) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const selected = useAppSelector((state) => getSelectedFilters(state, filterPage));
  const [selection, setSelection] = useState(selected);
  const [searchText, setSearchText] = useState('');
  const inputAccessoryViewID = useId();

  useHeaderAction({
    title: 'Apply',
    isEnabled: true,
    onPress() {
      dispatch(setSelectedFilters(filterPage, selection));
      dispatch(back({ key: routeKey }));
    },
  });

  function describeChoice() {
    const { values, tags } = getChosen(selection, kind);
    return countSelectedFilter(kind.type, values, tags);
  }

  return (
    <View style={styles.page}>
      <SearchHeader
        getSearchCountText={describeChoice}
        inputAccessoryViewID={inputAccessoryViewID}
        onSearchTextChange={setSearchText}
      />
      <Answered query={query}>
        {(groups) => (
          <ValueList
            groups={groups}
            onToggle={(type, value) => setSelection((known) => toggleValue(known, type, value))}
            searchText={searchText}
            selection={selection}
            testPrefix={testPrefix ?? filterPage}
            title={kind.title}
          />
        )}
      </Answered>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
