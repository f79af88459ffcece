import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { type HostInstance, View, type ViewProps } from 'react-native';
import { placeOf, standing } from './standing';

type BarProps = ViewProps & {
  /** Of a page that is read at its end, such as a conversation: there, messages stand at the top. */
  isBelowNewest?: boolean;
};

/**
 * What keeps its place while a page is in front, and is needed next: its header, its buttons, a field to write in.
 * No message lies over it.
 */
export function Bar({ isBelowNewest = false, onLayout, ...props }: BarProps) {
  const view = useRef<HostInstance>(null);
  const page = useContext(NavigationContext);

  useLayoutEffect(
    function keepMessagesAway() {
      const isInFront = () => page?.isFocused() ?? true;
      return standing.addBar(() => {
        const place = isInFront() ? placeOf(view.current) : undefined;
        return place && { ...place, isBelowNewest };
      });
    },
    [page, isBelowNewest],
  );
  useEffect(
    function followPage() {
      const stopFollowing = [
        page?.addListener('focus', standing.changed),
        page?.addListener('blur', standing.changed),
      ];
      return () => {
        for (const stop of stopFollowing) stop?.();
      };
    },
    [page],
  );

  return (
    <View
      {...props}
      onLayout={(event) => {
        standing.changed();
        onLayout?.(event);
      }}
      ref={view}
    />
  );
}
