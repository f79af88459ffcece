import { emptySplitApi } from 'app/foundation/emptySplitApi';

const devtoolsApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    devToolsTriggerUpdate: build.mutation<unknown, void>({
      query: () => ({ url: '/devtools/triggerBadgeCountUpdate', method: 'POST' }),
    }),
    devToolsSendGroupMessage: build.mutation<unknown, { groupPrefix: string }>({
      query: ({ groupPrefix }) => ({
        url: '/devtools/groupMessage',
        method: 'POST',
        params: { GroupPrefix: groupPrefix },
      }),
    }),
  }),
  overrideExisting: false,
});

export const { useDevToolsTriggerUpdateMutation, useDevToolsSendGroupMessageMutation } =
  devtoolsApi;
