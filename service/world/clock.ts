export type Clock = {
  now: () => Date;
  /** Milliseconds that this clock is ahead of the machine's. */
  ahead: () => number;
  /** An ISO instant, from which time goes on; nothing: the machine's own time. */
  set: (instant?: string) => void;
};

export function createClock(instant?: string): Clock {
  let ahead = 0;
  const clock: Clock = {
    now: () => new Date(Date.now() + ahead),
    ahead: () => ahead,
    set: (start) => {
      const time = start === undefined ? Date.now() : Date.parse(start);
      if (Number.isNaN(time)) throw new Error(`Not a moment in time: ${start}`);
      ahead = time - Date.now();
    },
  };
  clock.set(instant);
  return clock;
}
