/** Phones swipe, and their screen readers have a gesture for it. */
export function MonthArrows(_props: { onChangeMonth: (direction: 1 | -1) => void }) {
  return null;
}
