import { RouteKey, triggerNavButtonEvent } from 'app/foundation/navEvents';
import { useContext } from 'react';

/** Sends a named action to the screen that this header, or a menu opened from it, belongs to. */
export function useRouteAction(componentName: string) {
  const routeKey = useContext(RouteKey);
  return (actionName: string, getArgument: () => unknown = () => null) => {
    if (!routeKey) {
      throw new Error(
        `An eventKey is required if you have a triggerEventName. This should automatically be created for you in the navigation reducer. You probably forgot to pass a navigation prop to this ${componentName}.`,
      );
    }
    triggerNavButtonEvent(routeKey, actionName, getArgument());
  };
}
