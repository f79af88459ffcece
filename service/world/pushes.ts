/** What a phone is sent, as the app reads it. */
export type PushData = {
  /** Without one it's for the app alone, and the person sees nothing. */
  type?: string;
  companyKey: string;
  messageThreadKey?: string;
  notificationCenterItemKey?: string;
  /** What the hub called "hub" tells: the app listens for it. */
  signalR?: { hub: string; event: string; payload: unknown[] };
};

type Push = { userKey: string; data: PushData };

const MOST_KEPT = 1000;

export function createPushes() {
  let sent: Push[] = [];
  return {
    send(userKey: string, data: PushData) {
      sent = [...sent.slice(1 - MOST_KEPT), { userKey, data }];
    },
    sentTo: (userKey: string) =>
      sent.filter((one) => one.userKey === userKey).map(({ data }) => data),
  };
}

export type Pushes = ReturnType<typeof createPushes>;
