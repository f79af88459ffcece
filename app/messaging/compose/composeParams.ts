import type { MessageRecipient } from '../state';

export interface ComposeMessageBodyParams {
  /** Of a message that a shift leads to: nobody else gets it. */
  recipientUsers?: readonly MessageRecipient[];
  /** Of the page on which the recipients were chosen: it closes too once the message is sent. */
  composeKey?: string;
  /** Shifts tell it of all that they open. A message goes back by itself. */
  fromRoute?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}ComposeMessageBody`]: ComposeMessageBodyParams;
  }
}
