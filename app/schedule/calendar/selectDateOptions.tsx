import { NavigationOptions } from 'app/kit';
import { BackButton, type ScreenContext, type ScreenOptions } from 'app/session/navigation';

const LABEL = 'Select Date';

export function selectDateOptions(context: ScreenContext): ScreenOptions {
  return {
    ...NavigationOptions(LABEL)(context),
    title: 'Select',
    headerLeft: () => <BackButton />,
  };
}
