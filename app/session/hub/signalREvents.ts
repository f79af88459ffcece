/** What the hub sends by itself, with the arguments in their order. */
const signalREvents = {
  badgeCounts: {
    badgeCountsChanged: {
      event: 'BadgeCountsChanged',
      payload: { companyKey: 'string', userKey: 'string' },
    },
  },
} as const;

const { badgeCountsChanged } = signalREvents.badgeCounts;

/** With the names of their arguments. The last one goes to those who joined the group. */
export const HEARD_EVENTS: [event: string, names: string[]][] = [
  [badgeCountsChanged.event, Object.keys(badgeCountsChanged.payload)],
  ['GroupMessageUpdated', []],
];
