import type { ScheduleModeProps } from './ScheduleModeSelector';

export declare function ScheduleModePicker(props: ScheduleModeProps): React.JSX.Element;
