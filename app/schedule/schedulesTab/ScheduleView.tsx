/*
 * Shows the schedule that the route names and answers the buttons of its header. The outer
 * component reads the route, handles navigation events and holds the schedule back until the time
 * zones are ready. The inner one takes view type and zone from the store, builds the link params
 * from them and picks the real-time view or the coordinator. A type chosen in the sheet is
 * dispatched to the store and comes back from there as the new viewType.
 */
import { eventEmitter, REFRESH_SCHEDULE_EVENT } from 'app/foundation/appEvents';
import { profilingDataCollector } from 'app/foundation/profiling';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors } from 'app/kit';
import { back, getNavParameters, type ScreenContext, useNavEvents } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import {
  ScheduleViewCoordinator,
  type ScheduleViewCoordinatorProps,
} from '../coordinator/ScheduleViewCoordinator';
import { useIsOn } from '../coordinator/useIsOn';
import { WhileInView } from '../coordinator/WhileInView';
import { ScheduleEntryListProfilingTags } from '../list/profilingTags';
import { openScheduleEntry } from '../openScheduleEntry';
import { RealTimeScheduleView } from '../realTime/RealTimeScheduleView';
import {
  getScheduleViewType,
  getSelectedTimeZone,
  ScheduleViewTypes,
  type ViewData,
} from '../state';
import { ScheduleViewByActionSheet } from '../views/ScheduleViewByActionSheet';
import { useSheetOpen } from '../views/useSheetOpen';
import { chooseViewType, toggleSearch } from './scheduleViewActions';
import { ScheduleViewAction, scheduleViewOptions } from './scheduleViewOptions';
import { selectTimeZone, useTimeZoneCheck, useTimeZones } from './timeZones';

const { CurrentUser, ByTask, RealTime } = ScheduleViewTypes;

/** One of the company's schedules, views or links. */
export function ScheduleView({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  // A route without viewData gives an empty view, with neither a link nor a key.
  const { viewData = {} } = getNavParameters<{ viewData: ViewData }>(route);
  const isTimeZoneKnown = useTimeZones(zonedLinkOf(viewData));

  // The names are those of the header's actions. Refresh goes out as an event, while search and
  // time zone are thunks.
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === ScheduleViewAction.Refresh) eventEmitter.emit(REFRESH_SCHEDULE_EVENT);
      if (name === ScheduleViewAction.Search) dispatch(toggleSearch());
      if (name === ScheduleViewAction.SelectTimeZone) dispatch(selectTimeZone(viewData.linkKey));
    },
    onNavigationToCurrentTab: () => dispatch(back()),
  });

  // The key ties the inner component to one link or view: another one mounts it anew, so no state
  // of its sheet carries over.
  return (
    <View style={styles.screen}>
      <WhileInView>
        {isTimeZoneKnown && <Schedule key={viewData.linkKey ?? viewData.key} view={viewData} />}
      </WhileInView>
    </View>
  );
}

ScheduleView.navigationOptions = scheduleViewOptions;

/** Of a link that is shown in several time zones. */
const zonedLinkOf = ({ linkKey, hasMultipleTimeZones }: ViewData) =>
  hasMultipleTimeZones ? linkKey : undefined;

function Schedule({ view }: { view: ViewData }) {
  profilingDataCollector.addCount(ScheduleEntryListProfilingTags.ScheduleRenderCount);
  const dispatch = useThunkDispatch();
  const viewType = useAppSelector(getScheduleViewType);
  const zone = useAppSelector(getSelectedTimeZone);
  const isTypeChosenByUser = useIsOn(FeatureKey.NewMobileScheduleViewBySelector);
  const [isViewByOpen, setIsViewByOpen] = useSheetOpen();
  const toggleViewBy = () => setIsViewByOpen(!isViewByOpen);
  const zonedLink = zonedLinkOf(view);
  useTimeZoneCheck(zonedLink);

  const { key, linkKey, isOrganizationQuickLink, isScheduleView, supportedViewTypes = [] } = view;
  // Only a view with a linkKey has a link. The zone in the store is passed on just for links with
  // several zones; for others timeZoneId stays undefined, even if a zone is still selected.
  const link = linkKey
    ? { linkKey, isOrganizationQuickLink, timeZoneId: zonedLink && zone?.Id }
    : undefined;
  // The selector and its sheet appear together, under this one condition. A view that lists no
  // supported types has nothing to choose from.
  const hasViewBy = isTypeChosenByUser && viewType !== CurrentUser && supportedViewTypes.length > 0;
  // Props that both kinds of schedule take. The link is added as the last argument of a press,
  // after whatever the list hands over.
  const shared: Omit<ScheduleViewCoordinatorProps, 'viewType'> = {
    onPressScheduleEntry: (...pressed) => dispatch(openScheduleEntry('Schedule', ...pressed, link)),
    scheduleFetchKey: 'schedules-1',
    viewTypeSelectOptions: hasViewBy
      ? { viewType, onPressViewTypeSelector: toggleViewBy }
      : undefined,
  };
  // The real-time view needs a link. When the type is RealTime and there is none, the coordinator
  // is used and gets ByTask in its place.
  return (
    <>
      {viewType === RealTime && link ? (
        <RealTimeScheduleView {...shared} quickLinkParams={link} />
      ) : (
        <ScheduleViewCoordinator
          {...shared}
          isScheduleView={isScheduleView}
          quickLinkParams={link}
          scheduleViewKey={linkKey ?? key}
          viewType={viewType === RealTime ? ByTask : viewType}
        />
      )}
      {hasViewBy && (
        <ScheduleViewByActionSheet
          isOpen={isViewByOpen}
          onPress={({ value }) => dispatch(chooseViewType(view, value))}
          supportedScheduleViewTypes={supportedViewTypes}
          toggleIsOpen={toggleViewBy}
          viewType={viewType}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.White } });
