import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  HeaderMenuButton,
  HeaderMenuRefreshButton,
  IconStyle,
  MultiHeaderMenuButtonRow,
  NothingHere,
} from 'app/kit';
import {
  getDailyScheduleSearchText,
  searchInDailySchedule,
  toggleDailyScheduleSearchVisible,
} from 'app/schedule/state';
import { detailsOptions, RouteKey, type ScreenContext, useNavEvents } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useContext, useLayoutEffect } from 'react';
import { DailyScheduleFrame } from './DailyScheduleFrame';
import { DailyScheduleSearch } from './DailyScheduleSearch';
import { DayContent } from './DayContent';
import { DayPages } from './DayPages';
import { useDailySchedule } from './data/useDailySchedule';
import { DailyRows } from './rows/DailyRows';
import { StaffRow } from './rows/StaffRow';

type Params = { navigationTitle: string };

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleDailySchedule: Params;
  }
}

/** Who works in which room on a day. */
export function DailySchedulePage() {
  const dispatch = useThunkDispatch();
  const page = useContext(RouteKey);
  const searchText = useAppSelector(getDailyScheduleSearchText);
  const day = useDailySchedule(searchText);
  // The operating day stays open all day long: only its arrow leads away.
  useNavEvents({ onNavigationToCurrentTab() {} });
  useLayoutEffect(
    function beginWithoutSearch() {
      dispatch(searchInDailySchedule(page));
    },
    [page, dispatch],
  );

  return (
    <DailyScheduleFrame day={day} hasDayNavigation search={<DailyScheduleSearch />}>
      <DayPages date={day.date} onChangeDate={day.chooseDate}>
        <DayContent day={day}>
          {(schedule) =>
            schedule.isAnybodyShown || schedule.isIncomplete ? (
              // What another search finds begins at the top.
              <DailyRows day={day} key={searchText} Row={StaffRow} schedule={schedule} />
            ) : (
              <NothingHere text={`No ${day.configuration?.PluralTerm || 'results'}`} />
            )
          }
        </DayContent>
      </DayPages>
    </DailyScheduleFrame>
  );
}

DailySchedulePage.navigationOptions = (context: ScreenContext) => {
  const { navigationTitle } = getNavParameters<Params>(context.route);
  return {
    ...detailsOptions(navigationTitle || 'Capacity Schedule')(context),
    headerRight: () => (
      <MultiHeaderMenuButtonRow>
        <SearchButton />
        <HeaderMenuRefreshButton />
      </MultiHeaderMenuButtonRow>
    ),
  };
};

function SearchButton() {
  const dispatch = useThunkDispatch();
  return (
    <HeaderMenuButton
      fa5Style={IconStyle.Solid}
      accessibilityLabel="Search"
      iconName="search"
      onPress={() => dispatch(toggleDailyScheduleSearchVisible())}
      size="20px"
    />
  );
}
