import { detailsOptions, type ScreenContext, type ScreenOptions } from 'app/session/navigation';

export function selectDateOptions(context: ScreenContext): ScreenOptions {
  return { ...detailsOptions('Select Date')(context), title: 'Select' };
}
