import type { DayMarks } from 'app/kit';

export type HybridDatePickerProps = { markedScheduleEntries?: DayMarks; testID?: string };

/** The week of the selected date, which can be pulled open into its month. */
export declare function HybridDatePicker(props: HybridDatePickerProps): React.JSX.Element;
