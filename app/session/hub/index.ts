export { SignalRContext, SignalRWrapper, useSignalRContext } from './SignalRWrapper';
export { signalREvents } from './signalREvents';
export { useConnection } from './useConnection';
export { useSignalRGroup } from './useSignalRGroup';
