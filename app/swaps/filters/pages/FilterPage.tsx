import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  BarButton,
  ButtonBar,
  ColorScheme,
  Colors,
  DozaraSwitch,
  DozaraText,
  PageScroll,
  SAID_BY_CONTROL,
} from 'app/kit';
import { canToggleInvalidSwapOptions } from 'app/session/navItems';
import { detailsOptions, push, type ScreenContext, useCloseScreen } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMarketName } from '../../market/marketName';
import {
  applyFilters,
  clearFilters,
  FilterPages,
  getSelectedFilters,
  isApplied,
  isShowingBlockedSwapOptions,
  openFilters,
  setSelectedFilters,
  setShowBlockedSwapOptions,
} from '../../state';
import { getChosen, withoutChosen } from '../chosenValues';
import { getResourceSize } from '../filterTexts';
import { hasBlockedOptions } from '../useListFilter';
import { DropDown } from './DropDown';
import { FilterLabel, FilterTagLabel } from './FilterLabel';
import { type FilterKind, useFilterKinds } from './filterKinds';

interface FilterPageParams {
  filterPage?: FilterPages;
  /** Begins with what the list goes by; what was left here without being applied is gone. */
  setDraftFilters?: boolean;
}

declare module 'app/session/place' {
  interface RouteParams {
    SwapFilter: FilterPageParams;
  }
}

/** By what a list is narrowed down. The list follows once it is applied. */
export function FilterPage({ route }: Pick<ScreenContext, 'route'>) {
  const { filterPage = FilterPages.SwapFilter, setDraftFilters = false } =
    getNavParameters<FilterPageParams>(route) ?? {};
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const isAnyChosen = useAppSelector((state) => isApplied(getSelectedFilters(state, filterPage)));
  const areBlockedShown = useAppSelector(isShowingBlockedSwapOptions);
  const [showsBlocked, setShowsBlocked] = useState(areBlockedShown);
  const canShowBlocked = useAppSelector(canToggleInvalidSwapOptions);
  const kinds = useFilterKinds(filterPage);

  useLayoutEffect(
    function beginWithApplied() {
      if (setDraftFilters) dispatch(openFilters(filterPage));
    },
    [dispatch, filterPage, setDraftFilters],
  );

  function apply() {
    dispatch(applyFilters(filterPage));
    if (showsBlocked !== areBlockedShown) dispatch(setShowBlockedSwapOptions(showsBlocked));
    closeScreen();
  }

  return (
    <View style={styles.page}>
      <DozaraText style={styles.banner}>Add filters to narrow down the list of options</DozaraText>
      <PageScroll contentContainerStyle={styles.kinds}>
        {kinds.map((kind) => (
          <KindRow filterPage={filterPage} key={kind.screen} kind={kind} />
        ))}
        {canShowBlocked && hasBlockedOptions(filterPage) && (
          <View style={styles.blocked}>
            <DozaraText {...SAID_BY_CONTROL}>{BLOCKED}</DozaraText>
            <DozaraSwitch
              isChecked={showsBlocked}
              label={BLOCKED}
              onToggle={() => setShowsBlocked(!showsBlocked)}
            />
          </View>
        )}
      </PageScroll>
      <ButtonBar>
        <BarButton
          colorScheme={ColorScheme.Primary}
          disabled={!isAnyChosen}
          onPress={() => dispatch(clearFilters(filterPage))}
          testProperty={`${filterPage}:Cancel`}
          title="Clear All"
          variant="outline"
        />
        <BarButton onPress={apply} testProperty={`${filterPage}:Apply`} title="Apply Filters" />
      </ButtonBar>
    </View>
  );
}

FilterPage.navigationOptions = detailsOptions('Filters');

const BLOCKED = 'Show Blocked Swap Options';
/** More than the row has room for. */
const MOST_CHIPS = 12;

type KindRowProps = { filterPage: FilterPages; kind: FilterKind };

function KindRow({ filterPage, kind }: KindRowProps) {
  const dispatch = useThunkDispatch();
  const selection = useAppSelector((state) => getSelectedFilters(state, filterPage));
  const swapMarketDisplayLabel = useMarketName();
  const { values, tags } = getChosen(selection, kind);
  const testName = `${filterPage}:${kind.testName}`;
  const chips = [
    ...tags
      .slice(0, MOST_CHIPS)
      .map((tag) => (
        <FilterTagLabel
          item={tag}
          key={`tag ${tag.key}`}
          limitToOneLine
          testProperty={`${testName}Tag:${tag.label}`}
        />
      )),
    ...values
      .slice(0, MOST_CHIPS)
      .map((value) => (
        <FilterLabel item={value} key={value.key} testProperty={`${testName}:${value.label}`} />
      )),
  ];

  return (
    <DropDown
      clearOnPress={() => dispatch(setSelectedFilters(filterPage, withoutChosen(selection, kind)))}
      itemCount={getResourceSize(values, tags)}
      itemsToRender={chips}
      onPress={() => {
        dispatch(push(kind.screen, { params: { filterPage, swapMarketDisplayLabel } }));
      }}
      title={kind.title}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  banner: {
    padding: 10,
    backgroundColor: Colors.BannerBackgroundLightBlue,
    textAlign: 'center',
  },
  kinds: { padding: 12 },
  blocked: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
