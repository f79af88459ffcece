/*
 * Types alone: a component that takes the current view type and a press handler without arguments.
 */
import type { ScheduleViewType } from '../state/scheduleViews';

export type ViewTypeSelectorProps = {
  viewType: ScheduleViewType;
  onPressViewTypeSelector: () => void;
};

export declare function ViewTypeSelector(props: ViewTypeSelectorProps): React.JSX.Element;
