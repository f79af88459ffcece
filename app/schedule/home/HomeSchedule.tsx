import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { isScheduledUser } from 'app/session/navItems';
import {
  ScheduleViewCoordinator,
  type ScheduleViewCoordinatorProps,
} from '../coordinator/ScheduleViewCoordinator';
import { openScheduleEntry } from '../openScheduleEntry';
import { setSelectedHomeScheduleViewType } from '../preferences/homeChoices';
import { RealTimeScheduleView } from '../realTime/RealTimeScheduleView';
import { getOfferedViewTypes, type HomeSchedule as Shown } from '../state/homeSchedule';
import { ScheduleViewTypes } from '../state/scheduleViews';
import { ScheduleViewByActionSheet } from '../views/ScheduleViewByActionSheet';
import { useSheetOpen } from '../views/useSheetOpen';

/** The schedule that a person chose for Home, or their own. */
export function HomeSchedule({ view, viewType }: Pick<Shown, 'view' | 'viewType'>) {
  const dispatch = useThunkDispatch();
  const hasOwnShifts = useAppSelector(isScheduledUser);
  const [isViewByOpen, setIsViewByOpen] = useSheetOpen();
  const toggleViewBy = () => setIsViewByOpen(!isViewByOpen);
  const viewTypes = getOfferedViewTypes(view);
  const { linkKey, isOrganizationQuickLink = false } = view;
  const quickLinkParams = linkKey
    ? { linkKey, timeZoneId: '', isOrganizationQuickLink }
    : undefined;

  const shared: Omit<ScheduleViewCoordinatorProps, 'viewType'> = {
    onPressScheduleEntry: (...pressed) =>
      dispatch(openScheduleEntry('Home', ...pressed, quickLinkParams)),
    scheduleFetchKey: 'home-1',
    viewTypeSelectOptions:
      viewTypes.length > 1 ? { viewType, onPressViewTypeSelector: toggleViewBy } : undefined,
  };
  return (
    <>
      {viewType === ScheduleViewTypes.RealTime && quickLinkParams ? (
        <RealTimeScheduleView {...shared} quickLinkParams={quickLinkParams} />
      ) : (
        <ScheduleViewCoordinator
          {...shared}
          isHideUserPreferenceToast={!hasOwnShifts}
          isScheduleView={view.isScheduleView}
          quickLinkParams={quickLinkParams}
          scheduleViewKey={view.isScheduleView ? view.key : undefined}
          viewType={viewType}
        />
      )}
      <ScheduleViewByActionSheet
        isOpen={isViewByOpen}
        onPress={({ value }) => dispatch(setSelectedHomeScheduleViewType(value))}
        supportedScheduleViewTypes={viewTypes}
        toggleIsOpen={toggleViewBy}
        viewType={viewType}
      />
    </>
  );
}
