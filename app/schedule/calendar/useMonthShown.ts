import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Another month is on screen at once; its owner, who has a month of shifts to load and more to draw,
 * hears of it as soon as it has been drawn.
 */
export function useMonthShown(ownersMonth: number, onChangeMonth: (month: number) => void) {
  const [month, setMonth] = useState(ownersMonth);
  const [followedMonth, setFollowedMonth] = useState(ownersMonth);
  const [reportedMonth, setReportedMonth] = useState<number>();
  if (ownersMonth !== followedMonth) {
    setFollowedMonth(ownersMonth);
    setReportedMonth(undefined);
    // By the time that the owner has heard of a month, a quick finger may be on the next.
    if (ownersMonth !== reportedMonth) setMonth(ownersMonth);
  }

  const report = useEffectEvent(onChangeMonth);
  useEffect(
    function reportOnceDrawn() {
      if (month === ownersMonth) return;
      let timer: ReturnType<typeof setTimeout>;
      const frame = requestAnimationFrame(() => {
        timer = setTimeout(() => {
          setReportedMonth(month);
          report(month);
        });
      });
      return () => {
        cancelAnimationFrame(frame);
        clearTimeout(timer);
      };
    },
    [month, ownersMonth],
  );

  return [month, setMonth] as const;
}
