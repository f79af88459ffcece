import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { type HostInstance, View, type ViewProps } from 'react-native';
import { placeOf, standing } from './standing';

/**
 * What keeps its place while a page is in front, and is needed next: its header, its buttons, a field to write in.
 * No message lies over it.
 */
export function Bar({ onLayout, ...props }: ViewProps) {
  const view = useRef<HostInstance>(null);
  const page = useContext(NavigationContext);

  useLayoutEffect(
    function keepMessagesAway() {
      const isInFront = () => page?.isFocused() ?? true;
      return standing.addBar(() => (isInFront() ? placeOf(view.current) : undefined));
    },
    [page],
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
