import { afterTimeInSight } from './toastStore';

interface Banner {
  run: () => () => void;
  stop: () => void;
}

/** They lie over each other, so only the last can be read. */
const pile: Banner[] = [];

/**
 * As `afterTimeInSight`, for one of several banners: while another lies over it, its time stands still, and begins
 * anew after that. Returns what ends it.
 */
export function afterTimeOnTop(milliseconds: number | null, end: () => void): () => void {
  const run = () => afterTimeInSight(milliseconds, end);
  pile.at(-1)?.stop();
  const banner: Banner = { run, stop: run() };
  pile.push(banner);

  return function leavePile() {
    banner.stop();
    const position = pile.indexOf(banner);
    if (position < 0) return;
    pile.splice(position, 1);
    const next = pile.at(-1);
    if (next && position === pile.length) next.stop = next.run();
  };
}
