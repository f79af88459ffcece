export { SignalRWrapper, useSignalRContext } from './SignalRWrapper';
export { useSignalRGroup } from './useSignalRGroup';
