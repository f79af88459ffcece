/** The week of the selected date; a swipe selects the same weekday of the next or previous week. */
export declare function HorizontalDatePicker(): React.JSX.Element;
