import { NavigationOptions } from 'app/kit';
import { composeScreens, threadScreens } from 'app/messaging/screens';
import { prefixed, stack } from 'app/session/navigation/screens';
import { revealScreens } from 'app/settings/screens';

export const Messaging = {
  screen: stack({
    MessagingCardDefault: stack(threadScreens),
    MessagingComposeModal: {
      screen: stack(composeScreens),
      options: { animation: 'slide_from_bottom' },
    },
    ...prefixed('Messaging', revealScreens),
  }),
  options: NavigationOptions('Messaging', 'comments'),
};
