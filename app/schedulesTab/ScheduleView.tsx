import { eventEmitter, REFRESH_SCHEDULE_EVENT } from 'app/foundation/appEvents';
import { useIsOn } from 'app/foundation/featureSwitches';
import { profilingDataCollector } from 'app/foundation/profiling';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors } from 'app/kit';
import { ScheduleEntryListProfilingTags, toggleSearch, WhileInView } from 'app/schedule';
import {
  getScheduleViewType,
  getSelectedTimeZone,
  ScheduleViewTypes,
  type ViewData,
} from 'app/schedule/state';
import { type ScreenContext, useNavEvents } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { chooseViewType } from './opening/navigateToSchedule';
import {
  ScheduleViewAction,
  type ScheduleViewParams,
  scheduleViewOptions,
} from './scheduleViewOptions';
import { selectTimeZone, useTimeZoneCheck, useTimeZones } from './timeZones';
import { ScheduleOfView } from './views/ScheduleOfView';

/** One of the company's schedules, views or links. */
export function ScheduleView({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { viewData = {} } = getNavParameters<ScheduleViewParams>(route);
  const isTimeZoneKnown = useTimeZones(zonedLinkOf(viewData));

  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === ScheduleViewAction.Refresh) eventEmitter.emit(REFRESH_SCHEDULE_EVENT);
      if (name === ScheduleViewAction.Search) dispatch(toggleSearch());
      if (name === ScheduleViewAction.SelectTimeZone) dispatch(selectTimeZone(viewData.linkKey));
    },
  });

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
  const zonedLink = zonedLinkOf(view);
  useTimeZoneCheck(zonedLink);

  const hasViewBy = isTypeChosenByUser && viewType !== ScheduleViewTypes.CurrentUser;
  return (
    <ScheduleOfView
      onChangeViewType={(type) => dispatch(chooseViewType(view, type))}
      scheduleFetchKey="schedules-1"
      stack="Schedule"
      timeZoneId={zonedLink && zone?.Id}
      view={view}
      viewType={viewType}
      viewTypes={(hasViewBy && view.supportedViewTypes) || []}
    />
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.White } });
