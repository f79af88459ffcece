import { isDefined } from 'app/foundation/records';
import { ColorScheme, DozaraToast } from 'app/kit';
import { type Act, getNameElsewhere, inItsCompany } from 'app/session/server';

/** In passing, wherever the person is by now. Returns the message's id. */
export const tellDone = (
  title: string,
  act: Act,
  colorScheme: ColorScheme = ColorScheme.Success,
  /** For whoever has another record in view by now. */
  of?: string,
): string =>
  DozaraToast.show({
    // Whoever approves one after the other needs no pile of the same words.
    id: inItsCompany(act, title),
    title,
    description: [of, getNameElsewhere(act)].filter(isDefined).join('\n') || undefined,
    colorScheme,
    pressedAt: act.pressedAt,
  });
