import { ColorScheme, DozaraToast } from 'app/kit';
import { type Act, getNamesElsewhere, withItsNames } from 'app/session/server';

/** In passing, wherever the person is by now. Returns the message's id. */
export const tellDone = (
  title: string,
  act: Act,
  colorScheme: ColorScheme = ColorScheme.Success,
): string => {
  const describe = () => getNamesElsewhere(act).join('\n') || undefined;
  return DozaraToast.show({
    // Whoever approves one after the other needs no pile of the same words.
    id: withItsNames(act, title),
    title,
    description: describe(),
    // Its page may close with it, and the next record be opened at once.
    describe,
    colorScheme,
    pressedAt: act.pressedAt,
  });
};
