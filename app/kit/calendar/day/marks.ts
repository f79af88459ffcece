/** What a day of a calendar carries besides its number. */
export type DayMark = {
  /** A dot of this colour under the number. */
  dotColor?: string;
  /** Added to the spoken name of the day. */
  label?: string;
};

/** By "YYYY-MM-DD". */
export type DayMarks = Readonly<Record<string, DayMark>>;
