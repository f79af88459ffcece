import { Answered, useKeptFresh } from 'app/answers';
import { getToday } from 'app/foundation/dates';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey, ScheduleModeType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { Colors, firstDayOfMonth, monthOf, SwapMarketRepeatedSkeleton } from 'app/kit';
import { WeekDisplayTypeUserPreferenceToast } from 'app/schedule';
import type { ViewData } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterBanner } from '../../filters/FilterBanner';
import { FilterPages } from '../../state';
import { useSwapMarketShiftsQuery } from '../marketApi';
import { marketScheduleOptions } from '../marketScheduleOptions';
import { ModeRow } from './ModeRow';
import { PostedShifts } from './PostedShifts';
import { useStoredMode } from './useStoredMode';

const PAGE = FilterPages.SwapMarketCondensedFilter;
const { List, Month } = ScheduleModeType;

type Params = { viewData?: ViewData };

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleSwapMarketCondensed: Params;
  }
}

/** All shifts on offer, whatever their date, as a list or a month. */
export function SwapMarketCondensed({ route }: Pick<ScreenContext, 'route'>) {
  const { viewData } = getNavParameters<Params>(route) ?? {};
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useSwapMarketShiftsQuery({ companyKey }, ASKED_ON_OPENING);
  // Others take shifts while the person looks at one of them.
  useKeptFresh(query, 0);

  const [mode, chooseMode] = useStoredMode();
  const [month, setMonth] = useState(() => firstDayOfMonth(monthOf(getToday())));
  /** Where the list begins. */
  const [firstDay, setFirstDay] = useState<string>();
  const hasSkeletons = useIsOn(FeatureKey.ScheduleLoadingSkeleton);

  function show(nextMode: ScheduleModeType, day?: string) {
    chooseMode(nextMode);
    setFirstDay(day);
  }

  return (
    <View style={styles.page}>
      <FilterBanner onDismiss={query.refetch} page={PAGE} />
      <ModeRow mode={mode} month={month} onToggle={() => show(mode === List ? Month : List)} />
      {mode !== undefined && (
        <>
          <WeekDisplayTypeUserPreferenceToast />
          <Answered
            query={query}
            whileLoading={hasSkeletons && mode === List && <SwapMarketRepeatedSkeleton />}
          >
            {({ items, missing }) => (
              <PostedShifts
                filterPage={PAGE}
                firstDay={firstDay}
                isMonth={mode === Month}
                missing={missing}
                month={month}
                onChangeMonth={setMonth}
                onSelectDate={(day) => show(List, day.formatAsYearMonthDay())}
                shifts={items}
                viewKey={viewData?.linkKey ?? viewData?.key}
              />
            )}
          </Answered>
        </>
      )}
    </View>
  );
}

SwapMarketCondensed.navigationOptions = marketScheduleOptions(PAGE);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
