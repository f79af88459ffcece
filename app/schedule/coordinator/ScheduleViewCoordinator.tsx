import { useIsOn } from 'app/foundation/featureSwitches';
import { profilingDataCollector } from 'app/foundation/profiling';
import { FeatureKey, ScheduleModeType } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import { Colors, Later } from 'app/kit';
import { type ReactNode, useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScheduleListItem } from '../data/listItem';
import { useScheduleData } from '../data/loading/useScheduleData';
import type { QuickLinkParams } from '../data/scheduleData';
import {
  DATE_PICKER_HEADER_HEIGHT,
  DatePickerHeader,
  type ViewTypeSelectorProps,
} from '../datePickers';
import { ScheduleEntryListProfilingTags } from '../list/profilingTags';
import type { ScheduleViewType } from '../state/scheduleViews';
import { AdditionalScheduleInformation } from './AdditionalScheduleInformation';
import { ListOfShifts } from './ListOfShifts';
import { MonthOfShifts } from './MonthOfShifts';
import { BehindSearch, StaffScheduleSearch } from './StaffScheduleSearch';
import { storeDefaultScheduleMode, useDefaultScheduleMode } from './scheduleMode';
import { usePeriodsOfView } from './usePeriodsOfView';
import { WeekDisplayTypeUserPreferenceToast } from './WeekDisplayTypeUserPreferenceToast';

export type ScheduleViewCoordinatorProps = {
  viewType: ScheduleViewType;
  /** With the entries that pass the search, whatever the filters: related ones are looked up in them. */
  onPressScheduleEntry: (entry: ScheduleListItem, entries: readonly ScheduleListItem[]) => void;
  /** Names the screen that the schedule belongs to. One that begins with "home" is the Home tab's. */
  scheduleFetchKey?: string;
  quickLinkParams?: QuickLinkParams;
  /** A schedule view of the server, which `scheduleViewKey` names and which is planned in periods. */
  isScheduleView?: boolean;
  /** Of the schedule shown, whatever its kind. */
  scheduleViewKey?: string;
  viewTypeSelectOptions?: ViewTypeSelectorProps;
  /** What a filter leaves of the shifts. */
  isShown?: (entry: ScheduleListItem) => boolean;
  /** Stands right above the shifts. */
  renderContentHeader?: () => ReactNode;
  /** Stand below the shifts. */
  bars?: ReactNode;
  isHideUserPreferenceToast?: boolean;
};

/** Any schedule, as a list or as a month: what every screen with shifts is made of. */
export function ScheduleViewCoordinator(props: ScheduleViewCoordinatorProps) {
  const { viewType, scheduleFetchKey } = props;
  const isHomeTab = scheduleFetchKey?.startsWith('home') ?? false;
  const isHomeModeOwn = useIsOn(FeatureKey.MobileDefaultScheduleSettings) && isHomeTab;
  const isModeKnown = useDefaultScheduleMode(viewType, scheduleFetchKey, isHomeModeOwn);

  return (
    <View style={styles.screen}>
      {!props.isHideUserPreferenceToast && <WeekDisplayTypeUserPreferenceToast />}
      {isModeKnown && <Schedule {...props} isHomeModeOwn={isHomeModeOwn} isHomeTab={isHomeTab} />}
    </View>
  );
}

type ScheduleProps = ScheduleViewCoordinatorProps & { isHomeTab: boolean; isHomeModeOwn: boolean };

function Schedule(props: ScheduleProps) {
  const { isHomeTab, isHomeModeOwn, isScheduleView = false, scheduleViewKey } = props;
  profilingDataCollector.addCount(
    ScheduleEntryListProfilingTags.ScheduleViewCoordinatorRenderCount,
  );
  const dispatch = useThunkDispatch();
  usePeriodsOfView(isScheduleView, scheduleViewKey);
  const searched = useScheduleData({
    viewType: props.viewType,
    scheduleFetchKey: props.scheduleFetchKey,
    quickLinkParams: props.quickLinkParams,
    isScheduleView,
    scheduleViewKey,
  });
  const scheduleEntries = useFiltered(searched.scheduleEntries, props.isShown);
  const schedule = { ...searched, scheduleEntries };
  const keepMode = useCallback(
    () => dispatch(storeDefaultScheduleMode(isHomeModeOwn)),
    [dispatch, isHomeModeOwn],
  );
  const isMonth = schedule.scheduleMode === ScheduleModeType.Month;
  const Shifts = isMonth ? MonthOfShifts : ListOfShifts;

  return (
    <>
      {schedule.isQuickLink && schedule.quicklinkHeaderContent && (
        <AdditionalScheduleInformation content={schedule.quicklinkHeaderContent} />
      )}
      <View style={styles.header}>
        <Later height={DATE_PICKER_HEADER_HEIGHT}>
          <BehindSearch>
            <DatePickerHeader
              isHomeTab={isHomeTab}
              isMobileDefaultScheduleSettingsEnabled={isHomeModeOwn}
              isScheduleView={isScheduleView}
              onScheduleModePressed={keepMode}
              scheduleViewKey={scheduleViewKey}
              viewTypeSelectOptions={props.viewTypeSelectOptions}
            />
          </BehindSearch>
          <StaffScheduleSearch isShowDate={isMonth} />
        </Later>
      </View>
      <Shifts
        isHomeModeOwn={isHomeModeOwn}
        onPressScheduleEntry={(entry) =>
          props.onPressScheduleEntry(entry, searched.scheduleEntries)
        }
        renderContentHeader={props.renderContentHeader}
        schedule={schedule}
        viewType={props.viewType}
      />
      <Later>{props.bars}</Later>
    </>
  );
}

const useFiltered = (
  entries: readonly ScheduleListItem[],
  isShown: ScheduleViewCoordinatorProps['isShown'],
) => useMemo(() => (isShown ? entries.filter(isShown) : entries), [entries, isShown]);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.White },
  /** The search bar comes in from above and is cut off here. */
  header: { overflow: 'hidden' },
});
