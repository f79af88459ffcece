import { useEffect, useEffectEvent, useState } from 'react';

/**
 * Another month is on screen at once; its owner, who has a month of shifts to load and more to draw,
 * hears of it as soon as it has been drawn.
 */
export function useMonthShown(ownersMonth: number, onChangeMonth: (month: number) => void) {
  const [month, setMonth] = useState(ownersMonth);
  const [followedMonth, setFollowedMonth] = useState(ownersMonth);
  if (ownersMonth !== followedMonth) {
    setFollowedMonth(ownersMonth);
    setMonth(ownersMonth);
  }

  const report = useEffectEvent(onChangeMonth);
  useEffect(
    function reportOnceDrawn() {
      if (month === ownersMonth) return;
      let timer: ReturnType<typeof setTimeout>;
      const frame = requestAnimationFrame(() => {
        timer = setTimeout(() => report(month));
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
