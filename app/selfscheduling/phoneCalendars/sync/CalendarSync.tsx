/*
 * Puts a page of the web site into a screen and ties the app's ways back to that page's own
 * history. Whether the page can go back is told by its history and by the messages it posts, and
 * both end in the same canGoBack state. That state decides whether "back" is held for the page and
 * which button the header shows.
 */
import { useNavigation } from '@react-navigation/native';
import { HeaderMenuBackButton, NavigationOptions } from 'app/kit';
import { copyText } from 'app/platform/device/clipboard';
import type { WebPageHandle } from 'app/platform/screen/webPageProps';
import {
  ArrowBackButton,
  type ScreenContext,
  useHeldBack,
  useNavEvents,
} from 'app/session/navigation';
import { MenuPage } from 'app/sitePages';
import { useLayoutEffect, useRef, useState } from 'react';
import { readPageMessage } from './readPageMessage';

/** The page of the web site that offers the schedule to other calendar apps. */
export function CalendarSync({ route }: Pick<ScreenContext, 'route'>) {
  const navigation = useNavigation();
  const page = useRef<WebPageHandle>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  // The handle is null until the page is mounted, and then nothing happens.
  const goBack = () => page.current?.goBack();
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === 'BACK') goBack();
    },
  });
  useHeldBack(canGoBack, goBack);

  useLayoutEffect(
    function offerWayBack() {
      // setOptions merges with what was set before. The usual button has to be given again, or the
      // one for the page's history would stay after canGoBack turns false.
      const { headerLeft } = CalendarSync.navigationOptions({ navigation, route } as ScreenContext);
      navigation.setOptions({
        headerLeft: canGoBack ? () => <HeaderMenuBackButton /> : headerLeft,
      });
    },
    [navigation, route, canGoBack],
  );

  function onMessage(posted: string) {
    // Whatever isn't understood is undefined and passes both conditions without effect.
    const message = readPageMessage(posted);
    if (message?.type === 'copy') void copyText(message.text);
    if (message?.type === 'canGoBack') setCanGoBack(message.canGoBack);
  }

  return (
    <MenuPage
      onHistory={setCanGoBack}
      onMessage={onMessage}
      name="CalendarSync"
      ref={page}
      testID="calendarSync"
      title="Calendar Sync"
    />
  );
}

CalendarSync.navigationOptions = (context: ScreenContext) => {
  const options = NavigationOptions('Calendar Sync')(context);
  // The item of the menu has a route of its own.
  const isFromSettings = context.route.name === 'CalendarSync';
  return isFromSettings
    ? { ...options, headerLeft: () => <ArrowBackButton testProperty="CalendarSync:Back" /> }
    : options;
};
