import { PromiseStateType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  CenteredSpinner,
  Colors,
  DozaraIcon,
  IconColorType,
  IconType,
  LongList,
  NothingHere,
} from 'app/kit';
import {
  fetchDefaultTimeZone,
  fetchQuickLinkTimeZones,
  LoadFailed,
  setDefaultTimeZone,
} from 'app/schedule';
import {
  getFetchQuickLinkTimeZonesState,
  getQuickLinkTimeZones,
  getSelectedTimeZone,
} from 'app/schedule/state';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { back, getNavParameters } from 'app/session/place';
import { debounce } from 'es-toolkit/function';
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListRow } from './ListRow';
import { useStoredAnswer } from './useStoredAnswer';

type Params = { linkKey: string };

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleSelectTimeZone: Params;
  }
}

/** The time zone in which this person sees links that are shown in several. */
export function ScheduleSelectTimeZone({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { linkKey = '' } = getNavParameters<Params>(route);
  const failure = useStoredAnswer(linkKey, () => fetchQuickLinkTimeZones(linkKey));
  const status = useAppSelector(getFetchQuickLinkTimeZonesState);

  useEffect(
    function loadChoice() {
      dispatch(fetchDefaultTimeZone()).catch(() => {});
    },
    [dispatch],
  );

  return <View style={styles.page}>{renderContent()}</View>;

  function renderContent() {
    switch (status) {
      case PromiseStateType.Fulfilled:
        return <TimeZones routeKey={route.key} />;
      case PromiseStateType.Rejected:
        return <LoadFailed failure={failure} />;
      default:
        return <CenteredSpinner />;
    }
  }
}

ScheduleSelectTimeZone.navigationOptions = detailsOptions('Schedules');

/** Time to see the mark move, and to correct a slip of the finger. */
const BACK_AFTER_MS = 500;

function TimeZones({ routeKey }: { routeKey: string }) {
  const dispatch = useThunkDispatch();
  const zones = useAppSelector(getQuickLinkTimeZones);
  const selectedId = useAppSelector(getSelectedTimeZone)?.Id;
  const goBackSoon = useMemo(
    () => debounce(() => dispatch(back({ key: routeKey })), BACK_AFTER_MS),
    [dispatch, routeKey],
  );
  useEffect(() => goBackSoon.cancel, [goBackSoon]);

  return (
    <LongList
      data={zones}
      extraData={selectedId}
      keyExtractor={({ Id }) => Id}
      ListEmptyComponent={<NothingHere text="There are no time zones to choose from." />}
      renderItem={({ item: zone }) => (
        <ListRow
          isSelected={zone.Id === selectedId}
          onPress={() => {
            dispatch(setDefaultTimeZone(zone)).catch(() => {});
            goBackSoon();
          }}
          title={zone.DisplayName}
        >
          {zone.Id === selectedId && (
            <DozaraIcon
              iconColor={IconColorType.SUCCESS}
              iconName="check"
              iconSize="15px"
              iconType={IconType.FontAwesome5}
            />
          )}
        </ListRow>
      )}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
});
