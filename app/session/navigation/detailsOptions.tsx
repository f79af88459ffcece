import { NavigationOptions } from 'app/kit';
import { BackButton } from './BackButton';
import type { ScreenContext } from './navigators';

/** The header of a page that others lead to: its title, and the way back. */
export function detailsOptions(title: string, backTestProperty?: string) {
  return (context: ScreenContext) => ({
    ...NavigationOptions(title)(context),
    headerLeft: () => <BackButton testProperty={backTestProperty} />,
  });
}
