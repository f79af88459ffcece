/** What the hub sends by itself, with the arguments in their order. */
export const signalREvents = {
  badgeCounts: {
    badgeCountsChanged: {
      event: 'BadgeCountsChanged',
      payload: { companyKey: 'string', userKey: 'string' },
    },
  },
} as const;

/** Sent to those who joined the group. */
export const GROUP_MESSAGE_UPDATED = 'GroupMessageUpdated';
