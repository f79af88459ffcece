import { HeaderMenuText, NavigationOptions } from 'app/kit';
import { ArrowBackButton, type ScreenContext } from 'app/session/navigation';

/** The header of the time clock's pages. A page that has something to do first takes "Back" for itself. */
export function clockPageOptions(title = 'Time Clock') {
  return (context: ScreenContext) => ({
    ...NavigationOptions(title)(context),
    headerTitle: () => <HeaderMenuText title={title} />,
    headerLeft: () => <ArrowBackButton size="sm" />,
  });
}
