import { Answered, type Query } from 'app/answers';
import type { WithGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, missingRows, SearchHeader } from 'app/kit';
import { useCloseScreen, useHeaderAction } from 'app/session/navigation';
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type FilterPages, getSelectedFilters, setSelectedFilters } from '../../state';
import { getChosen, toggleValue } from '../chosenValues';
import { countSelectedFilter } from '../filterTexts';
import type { FilterKind } from './filterKinds';
import { type ValueGroup, ValueList } from './ValueList';

type FilterValuesProps = {
  filterPage: FilterPages;
  kind: FilterKind;
  query: Query<WithGaps<ValueGroup>>;
  testPrefix?: string;
};

/** All values of one kind, to choose from. The filter's own page takes the choice over with "Apply". */
export function FilterValues({ filterPage, kind, query, testPrefix }: FilterValuesProps) {
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const selected = useAppSelector((state) => getSelectedFilters(state, filterPage));
  const [selection, setSelection] = useState(selected);
  const [searchText, setSearchText] = useState('');
  const inputAccessoryViewID = useId();

  useHeaderAction({
    title: 'Apply',
    isEnabled: true,
    onPress() {
      dispatch(setSelectedFilters(filterPage, selection));
      closeScreen();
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
        {({ items, missing }) => (
          <>
            {missingRows(missing, 'filter')}
            <ValueList
              groups={items}
              onToggle={(type, value) => setSelection((known) => toggleValue(known, type, value))}
              searchText={searchText}
              selection={selection}
              testPrefix={testPrefix ?? filterPage}
              title={kind.title}
            />
          </>
        )}
      </Answered>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
