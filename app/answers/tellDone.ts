import { ColorScheme, DozaraToast } from 'app/kit';
import { type Act, getNameElsewhere } from 'app/session/server';

/** In passing, wherever the person is by now. Returns the message's id. */
export const tellDone = (
  title: string,
  act: Act,
  colorScheme: ColorScheme = ColorScheme.Success,
): string =>
  DozaraToast.show({
    title,
    description: getNameElsewhere(act),
    colorScheme,
    pressedAt: act.pressedAt,
  });
