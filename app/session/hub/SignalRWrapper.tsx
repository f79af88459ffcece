import { createContext, type PropsWithChildren, useContext } from 'react';
import { type ConnectionState, initialConnectionState } from './runConnection';
import { useConnection } from './useConnection';

const SignalRContext = createContext<ConnectionState>(initialConnectionState);

export const useSignalRContext = () => useContext(SignalRContext);

export function SignalRWrapper({ children }: PropsWithChildren) {
  return <SignalRContext.Provider value={useConnection()}>{children}</SignalRContext.Provider>;
}
