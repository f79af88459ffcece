import { DozaraDate } from 'app/foundation/dates';
import { SwipePages } from 'app/kit';
import type { ReactNode } from 'react';

type DayPagesProps = {
  date: DozaraDate;
  onChangeDate: (date: DozaraDate) => void;
  children: ReactNode;
};

const FIRST_DAY = new DozaraDate('1970-01-01');

/** A swipe leads to the day before or after, which is blank until it's answered. */
export const DayPages = ({ date, onChangeDate, children }: DayPagesProps) => (
  <SwipePages
    onChangePage={(page) => onChangeDate(FIRST_DAY.addDays(page))}
    page={date.startOf('day').daysSince(FIRST_DAY)}
    renderPage={(_, isShown) => isShown && children}
  />
);
