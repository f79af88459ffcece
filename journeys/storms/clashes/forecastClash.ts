import type { Service } from '../../../service/server.ts';
import { createRandom } from '../forecast.ts';
import { TREATMENTS } from '../treatments.ts';
import { MARKET_DUOS } from './marketDuos.ts';
import { OTHER_DUOS } from './otherDuos.ts';
import { REQUEST_DUOS } from './requestDuos.ts';
import type { Duo } from './side.ts';
import { SWAP_DUOS } from './swapDuos.ts';

const DUOS = [...REQUEST_DUOS, ...SWAP_DUOS, ...MARKET_DUOS, ...OTHER_DUOS];

/** What the phones hear by themselves of what the other one did. */
export const HUBS: Record<string, (service: Service['steer']) => void> = {
  'without a hub': () => {},
  'with a hub': (service) => service.setSwitch(1153, true),
  'with a hub that is late'(service) {
    service.setSwitch(1153, true);
    service.hold({ path: 'signalr-core*' }, 'always');
  },
};

/** None leads to another record or company, or out of the day. */
const DISTRACTIONS_NEARBY = [
  'they press twice',
  'they open another tab',
  'they go back',
  'they lose the network',
  'the phone is away for 5 seconds',
  'the phone is away for 2 minutes',
];

/** What happens to one of the two. */
interface Trouble {
  treatment: string;
  distraction: string;
}

export interface Clash {
  duo: Duo;
  troubles: [Trouble, Trouble];
  /** Which of them presses first, and how long before the other. */
  first: 0 | 1;
  seconds: number;
  hub: string;
}

/** The same seed brings the same clash. */
export function forecastClash(seed: number): Clash {
  const random = createRandom(seed);
  const pick = <T>(all: readonly T[]) => all[Math.floor(random() * all.length)] as T;
  const trouble = () => ({
    treatment: random() < 0.4 ? 'is answered' : pick(Object.keys(TREATMENTS)),
    distraction: random() < 0.5 ? 'they wait' : pick(DISTRACTIONS_NEARBY),
  });
  return {
    duo: pick(DUOS),
    troubles: [trouble(), trouble()],
    first: pick([0, 1]),
    seconds: pick([0, 0, 2, 8]),
    hub: pick(Object.keys(HUBS)),
  };
}

export function describeClash({ duo, troubles, first, seconds, hub }: Clash): string {
  const sides = duo.sides.map(({ name }, index) => {
    const { treatment, distraction } = troubles[index] as Trouble;
    return `${name} ${treatment}, ${distraction}`;
  });
  const [one, other] = first ? sides.toReversed() : sides;
  return `${duo.name} ${hub}: ${one}; ${seconds ? `${seconds} s later` : 'at once'} ${other}`;
}
