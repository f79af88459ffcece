import { useThunkDispatch } from 'app/foundation/state';
import {
  openScheduleEntry,
  type QuickLinkParams,
  ScheduleViewCoordinator,
  type ScheduleViewCoordinatorProps,
} from 'app/schedule';
import { type ScheduleViewType, ScheduleViewTypes, type ViewData } from 'app/schedule/state';
import { useSheetOpen } from 'app/session/auth';
import { FilterBanner, useScheduleFilter } from 'app/swaps';
import { FilterPages } from 'app/swaps/state';
import { ScheduleBars } from 'app/time';
import { RealTimeScheduleView } from './RealTimeScheduleView';
import { ScheduleViewByActionSheet } from './ScheduleViewByActionSheet';

const { ByTask, CurrentUser, RealTime, SwapMarket } = ScheduleViewTypes;

type ScheduleOfViewProps = Pick<
  ScheduleViewCoordinatorProps,
  'scheduleFetchKey' | 'isHideUserPreferenceToast'
> & {
  view: ViewData;
  viewType: ScheduleViewType;
  /** What the person can change the type to, if anything. */
  viewTypes: readonly ScheduleViewType[];
  onChangeViewType: (viewType: ScheduleViewType) => void;
  timeZoneId?: string;
  /** In which the entries open. */
  stack: Parameters<typeof openScheduleEntry>[0];
};

/** Any of the schedules that can be opened or chosen, in one of the ways in which it can be ordered. */
export function ScheduleOfView(props: ScheduleOfViewProps) {
  const { view, viewType, viewTypes, timeZoneId, stack } = props;
  const dispatch = useThunkDispatch();
  const [isViewByOpen, setIsViewByOpen] = useSheetOpen();
  const toggleViewBy = () => setIsViewByOpen(!isViewByOpen);
  const hasViewBy = viewTypes.length > 0;
  const isShown = useScheduleFilter(viewType);

  const { key, linkKey, isOrganizationQuickLink = false, isScheduleView } = view;
  const link: QuickLinkParams | undefined = linkKey
    ? { linkKey, isOrganizationQuickLink, timeZoneId }
    : undefined;
  const shared: Omit<ScheduleViewCoordinatorProps, 'viewType'> = {
    onPressScheduleEntry: (...pressed) => dispatch(openScheduleEntry(stack, ...pressed, link)),
    scheduleFetchKey: props.scheduleFetchKey,
    viewTypeSelectOptions: hasViewBy
      ? { viewType, onPressViewTypeSelector: toggleViewBy }
      : undefined,
  };
  return (
    <>
      {viewType === RealTime && link ? (
        <RealTimeScheduleView {...shared} quickLinkParams={link} />
      ) : (
        <ScheduleViewCoordinator
          {...shared}
          bars={<ScheduleBars isHome={stack === 'Home'} isOwnSchedule={viewType === CurrentUser} />}
          isHideUserPreferenceToast={props.isHideUserPreferenceToast}
          isScheduleView={isScheduleView}
          quickLinkParams={link}
          isShown={isShown}
          renderContentHeader={viewType === SwapMarket ? renderMarketFilter : undefined}
          scheduleViewKey={linkKey ?? key}
          viewType={viewType === RealTime ? ByTask : viewType}
        />
      )}
      {hasViewBy && (
        <ScheduleViewByActionSheet
          isOpen={isViewByOpen}
          onPress={({ value }) => props.onChangeViewType(value)}
          supportedScheduleViewTypes={viewTypes}
          toggleIsOpen={toggleViewBy}
          viewType={viewType}
        />
      )}
    </>
  );
}

/** Filters of the market apply wherever it shows. */
const renderMarketFilter = () => <FilterBanner page={FilterPages.SwapMarketMyScheduleFilter} />;
