/** The JSON messages of the SignalR hub protocol, each closed by a record separator. */
const SEPARATOR = '\u001e';

export const MessageType = { invocation: 1, completion: 3, ping: 6, close: 7 } as const;

export type Message = {
  type?: number;
  target?: string;
  arguments?: unknown[];
  /** Given when the app waits for the outcome. */
  invocationId?: string;
  error?: string;
  /** Of the first message. */
  protocol?: string;
};

export const writeMessage = (message: Message) => JSON.stringify(message) + SEPARATOR;

export const readMessages = (frame: string): Message[] =>
  frame
    .split(SEPARATOR)
    .filter(Boolean)
    .map((text) => JSON.parse(text));
