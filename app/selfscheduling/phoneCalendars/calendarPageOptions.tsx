import { HeaderMenuText, NavigationOptions } from 'app/kit';
import { ArrowBackButton, type ScreenContext } from 'app/session/navigation';

/** The header of a page about the phone's calendars: its title still fits on the narrowest phones. */
export const calendarPageOptions = (page: string, title: string, subtitle?: string) =>
  function options(context: ScreenContext) {
    return {
      ...NavigationOptions(title)(context),
      headerTitle: () => <HeaderMenuText subtitle={subtitle} title={title} />,
      headerLeft: () => <ArrowBackButton testProperty={`${page}:Back`} />,
    };
  };
