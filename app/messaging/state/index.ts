export * from '../data/contactApi';
export * from '../data/findArrived';
export * from '../data/messageApi';
export type * from '../data/records';
export * from '../data/threadApi';
export {
  askForThreads,
  fetchMessageThreads,
  type OfMessaging,
  type OfThread,
} from '../data/threadCalls';
export * from '../data/threads';
export * from './conversations';
export * from './featureGates';
export * from './newMessages';
export * from './recipients';
