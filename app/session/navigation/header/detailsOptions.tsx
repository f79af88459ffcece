import { HeaderMenuText, NavigationOptions } from 'app/kit';
import type { ComponentProps } from 'react';
import type { ScreenContext } from '../navigators';
import { ArrowBackButton } from './ArrowBackButton';
import { BackButton } from './BackButton';

/** The header of a page that others lead to: its title, and the way back. */
export function detailsOptions(title: string, backTestProperty?: string) {
  return (context: ScreenContext) => ({
    ...NavigationOptions(title)(context),
    headerLeft: () => <BackButton testProperty={backTestProperty} />,
  });
}

type WideTitleOptions = ComponentProps<typeof ArrowBackButton> & { subtitle?: string };

/** The same with more room: a long title still fits on the narrowest phones, with a line below it. */
export function wideTitleOptions(title: string, { subtitle, ...button }: WideTitleOptions) {
  return (context: ScreenContext) => ({
    ...NavigationOptions(title)(context),
    headerTitle: () => <HeaderMenuText subtitle={subtitle} title={title} />,
    headerLeft: () => <ArrowBackButton {...button} />,
    isTitleWide: true,
  });
}
