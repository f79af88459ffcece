import { useThunkDispatch } from 'app/foundation/state';
import { useSheetOpen } from 'app/session/auth';
import { FilterBanner, FilterPages } from 'app/swaps';
import {
  ScheduleViewCoordinator,
  type ScheduleViewCoordinatorProps,
} from '../coordinator/ScheduleViewCoordinator';
import type { QuickLinkParams } from '../data/scheduleData';
import { openScheduleEntry } from '../openScheduleEntry';
import { type ScheduleViewType, ScheduleViewTypes, type ViewData } from '../state/scheduleViews';
import { RealTimeScheduleView } from './RealTimeScheduleView';
import { ScheduleViewByActionSheet } from './ScheduleViewByActionSheet';

const { ByTask, RealTime, SwapMarket } = ScheduleViewTypes;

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
          isHideUserPreferenceToast={props.isHideUserPreferenceToast}
          isScheduleView={isScheduleView}
          quickLinkParams={link}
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
