import { NavigationOptions } from 'app/kit';
import {
  makeRequestDetailScreens,
  makeRequestScreens,
  requestBundleScreens,
  requestFormScreens,
  requestListScreens,
  requestScreens,
} from 'app/requests/screens';
import {
  locationScreens,
  scheduleSettingsScreens,
  scheduleViewsScreens,
} from 'app/schedule/screens';
import { prefixed, stack } from 'app/session/navigation/screens';

export const Request = {
  screen: stack({
    RequestHome: stack({
      ...requestListScreens,
      ...requestScreens,
      ...requestBundleScreens,
      ...prefixed('RequestBundle', requestFormScreens),
      ...prefixed('Request', locationScreens),
      ...scheduleViewsScreens,
    }),
    GuidedRequestCreate: {
      screen: stack({
        MakeGuidedRequest: stack({ ...makeRequestScreens, ...scheduleSettingsScreens }),
        ...makeRequestDetailScreens,
        ...prefixed('GuidedRequest', { ...requestFormScreens, ...locationScreens }),
        ...scheduleViewsScreens,
      }),
      options: { animation: 'slide_from_bottom' },
    },
  }),
  options: NavigationOptions('Requests', 'calendar-plus-o'),
};
