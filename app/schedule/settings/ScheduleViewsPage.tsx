import type { ListRenderItemInfo } from '@shopify/flash-list';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  CenteredSpinner,
  Colors,
  DozaraText,
  HeaderMenuText,
  missingRows,
  NavigationOptions,
  NothingHere,
  SearchBar,
  SearchedList,
} from 'app/kit';
import {
  BackButton,
  navigate,
  type ScreenContext,
  type ScreenOptions,
} from 'app/session/navigation';
import { sumBy } from 'es-toolkit/math';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScheduleViews } from '../data/useScheduleViews';
import { LoadFailed } from '../list/LoadFailed';
import { setHomeScheduleView } from '../preferences/homeChoices';
import { isSameView } from '../state/homeSchedule';
import { getAllScheduleViews, getHomeSchedule } from '../state/homeScheduleSelectors';
import type { ScheduleViewSection, ViewData } from '../state/scheduleViews';
import { findScheduleViews } from './findScheduleViews';
import { ScheduleViewOption } from './ScheduleViewOption';

/** All schedules that Home can show, to choose one of them. */
export function ScheduleViewsPage() {
  const { isLoading, error, refetch } = useScheduleViews();
  const sections = useAppSelector(getAllScheduleViews);
  return (
    <View style={styles.page}>
      {sections.length > 0 ? (
        <Choice sections={sections} />
      ) : isLoading ? (
        <CenteredSpinner />
      ) : error ? (
        <LoadFailed failure={{ error, retry: refetch }} />
      ) : (
        <NoMatch />
      )}
    </View>
  );
}

ScheduleViewsPage.navigationOptions = (context: ScreenContext): ScreenOptions => ({
  ...NavigationOptions()(context),
  headerTitle: () => <HeaderMenuText title="Schedule View" />,
  headerLeft: () => <BackButton />,
});

type Row = { key: string } & ({ title: string } | { view: ViewData });

function Choice({ sections }: { sections: ScheduleViewSection[] }) {
  const dispatch = useThunkDispatch();
  const [searchText, setSearchText] = useState('');
  const current = useAppSelector(getHomeSchedule)?.view;
  const rows = useMemo(
    () => findScheduleViews(sections, searchText).flatMap(toRows),
    [sections, searchText],
  );
  const titles = useMemo(
    () => rows.flatMap((row, position) => ('title' in row ? [position] : [])),
    [rows],
  );

  function choose(view: ViewData) {
    if (view.name) dispatch(setHomeScheduleView(view));
    dispatch(navigate('ScheduleSettings'));
  }

  return (
    <>
      <SearchBar
        onChangeSearchText={setSearchText}
        scheduleViewID="ScheduleView"
        searchText={searchText}
      />
      {missingRows(
        sumBy(sections, ({ missing = 0 }) => missing),
        'schedule view',
      )}
      {rows.length > 0 ? (
        <SearchedList
          data={rows}
          extraData={current}
          getItemType={kindOf}
          keyExtractor={keyOf}
          renderItem={({ item: row }: ListRenderItemInfo<Row>) =>
            'title' in row ? (
              <DozaraText accessibilityRole="header" style={styles.title}>
                {row.title.toUpperCase()}
              </DozaraText>
            ) : (
              <ScheduleViewOption
                isSelected={isSameView(row.view, current)}
                selectView={choose}
                view={row.view}
              />
            )
          }
          searchedFor={searchText}
          stickyHeaderIndices={titles}
        />
      ) : (
        <NoMatch />
      )}
    </>
  );
}

function toRows({ key, title, data }: ScheduleViewSection): Row[] {
  // A link can stand in several collections.
  const views = data.map((view, position) => ({ key: `${key} ${position}`, view }));
  return title && views.length > 0 ? [{ key: String(key), title }, ...views] : views;
}

const keyOf = (row: Row) => row.key;
const kindOf = (row: Row) => ('title' in row ? 'title' : 'view');

const NoMatch = () => <NothingHere text="There are no schedule views that match your search." />;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  title: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Colors.LighterGrey,
    fontSize: 13,
    fontWeight: 'bold',
  },
});
