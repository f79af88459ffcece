import {
  createContext,
  type ReactNode,
  type RefObject,
  useContext,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { useSafeInsets } from '../modals/useSafeInsets';
import { findPlace, type Span } from './findPlace';
import { placeOf, standing } from './standing';

/** In which messages are drawn. */
export const MessageArea = createContext<RefObject<HostInstance | null>>({ current: null });

type ClearPlaceProps = {
  edge?: 'top' | 'bottom';
  /** Other messages keep clear of it. */
  isBanner?: boolean;
  /** It stays until the person has done something about it: passing ones stand above, and months end there. */
  isLasting?: boolean;
  /** The area ends where the screen does, under the phone's own bars. */
  isAtScreenEdge?: boolean;
  children: ReactNode;
};

/** As near to the edge as messages can stand without lying on a `Bar`, wherever those are by now. */
export function ClearPlace({
  edge = 'bottom',
  isBanner = false,
  isLasting = false,
  isAtScreenEdge = true,
  children,
}: ClearPlaceProps) {
  const area = useContext(MessageArea);
  const insets = useSafeInsets();
  const messages = useRef<HostInstance>(null);
  const [{ distance, edge: ownEdge, ...place }, setPlace] = useState({ ...NOWHERE, edge });

  const findAnew = useEffectEvent(function findAnew() {
    const whole = placeOf(area.current);
    const own = placeOf(messages.current);
    if (!whole || !own) return;
    const { left, right } = own;
    const height = own.bottom - own.top;
    const free = isAtScreenEdge
      ? { top: whole.top + insets.top, bottom: whole.bottom - insets.bottom }
      : whole;
    const others = isBanner ? standing.bars() : standing.barsAndBanners();
    if (!isBanner && !isLasting) others.push(...standing.lasting());
    const taken = others.filter((other) => other.left < right && other.right > left);
    const nearest = others.some(({ isBelowNewest }) => isBelowNewest) ? 'top' : edge;
    const bottom =
      nearest === 'bottom'
        ? findPlace(height, free, taken)
        : height - findPlace(height, turned(free), taken.map(turned));
    const top = bottom - height;
    const distance = nearest === 'bottom' ? whole.bottom - bottom : top - whole.top;
    setPlace({ top, bottom, left, right, distance, edge: nearest });
  });

  useLayoutEffect(standing.addMessage, []);
  useLayoutEffect(() => {
    findAnew();
    return standing.subscribe(findAnew);
  }, []);
  const { top, bottom, left, right } = place;
  useLayoutEffect(
    function keepOthersAway() {
      const edge = ownEdge;
      const find = () => (bottom > top ? { top, bottom, left, right, edge } : undefined);
      const stops = [isBanner && standing.addBanner(find), isLasting && standing.addLasting(find)];
      return () => {
        for (const stop of stops) if (stop) stop();
      };
    },
    [isBanner, isLasting, top, bottom, left, right, ownEdge],
  );

  return (
    <View pointerEvents="box-none" style={[styles.place, { [ownEdge]: distance }]}>
      <View
        onLayout={standing.changed}
        pointerEvents="box-none"
        ref={messages}
        style={isBanner ? undefined : styles.asWideAsNeeded}
      >
        {children}
      </View>
    </View>
  );
}

const NOWHERE = { top: 0, bottom: 0, left: 0, right: 0, distance: 0 };

const turned = ({ top, bottom }: Span): Span => ({ top: -bottom, bottom: -top });

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 0, left: 0 },
  asWideAsNeeded: { alignSelf: 'center' },
});
