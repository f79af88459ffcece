import type { ScheduleModeType } from 'app/foundation/sharedTypes';

export type ScheduleModeProps = {
  scheduleMode: ScheduleModeType;
  /** Called for a press anywhere on the control: it toggles. */
  onPressSelector?: () => void;
};

export declare function ScheduleModeSelector(props: ScheduleModeProps): React.JSX.Element;
