import type { MessageRecipient } from '../state';

export interface ComposeMessageBodyParams {
  /** Of a message that a shift leads to: nobody else gets it. */
  recipientUsers?: readonly MessageRecipient[];
  /** Of the page on which the recipients were chosen: it closes too once the message is sent. */
  composeKey?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}ComposeMessageBody`]: ComposeMessageBodyParams;
  }
}
