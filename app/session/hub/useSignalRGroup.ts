import { Log } from 'app/foundation/log';
import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { useEffect } from 'react';
import { useSignalRContext } from './SignalRWrapper';

/** Hears what the hub tells this group of the selected company, for as long as the caller is there. */
export function useSignalRGroup(groupPrefix: string): void {
  const hub = useSignalRContext();
  const companyKey = useAppSelector(getSelectedCompanyKey);

  useEffect(
    function belongToGroup() {
      const { connection } = hub;
      if (!connection || !companyKey) return undefined;
      const group = { groupPrefix, companyKey };
      const send = (method: 'addToGroup' | 'removeFromGroup') =>
        connection.invoke(method, group).catch(() => {
          // A connection that is gone is in no group; the next one joins anew.
          Log.info(`The hub didn't take ${method}`);
        });
      send('addToGroup');
      return () => void send('removeFromGroup');
    },
    // The state itself: after a reconnection it names the same connection, which is in no group.
    [hub, companyKey, groupPrefix],
  );
}
