import { useIsOn } from 'app/foundation/featureSwitches';
import { useHubEvent } from 'app/foundation/hubEvents';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { DismissibleAlert } from 'app/kit';
import { useSignalRContext, useSignalRGroup } from 'app/session/hub';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeveloperButton } from './DeveloperButton';
import {
  useDevToolsSendGroupMessageMutation,
  useDevToolsTriggerUpdateMutation,
} from './devtoolsApi';
import { Fact, StatusRow } from './StatusRow';

export function SignalRStatusSummary() {
  const { isConnected } = useSignalRContext();
  return (
    <StatusRow
      isWorking={isConnected}
      onPress={() =>
        DismissibleAlert.alert('SignalR Diagnostics', SignalRDiagnostics, { showCancel: false })
      }
      title="SignalR Connection State"
    />
  );
}

const GROUP_PREFIX = 'devtools';
const RECEIVED_SHOWN_MS = 3000;

/** Asks the service for an event to this person, and one to a group, and shows when they arrive. */
function SignalRDiagnostics() {
  const isOn = useIsOn(FeatureKey.MobileSignalrRealTimeUpdates);
  const [globalState, setGlobalState] = useRequestState();
  const [groupState, setGroupState] = useRequestState();
  const [triggerUpdate] = useDevToolsTriggerUpdateMutation();
  const [sendGroupMessage] = useDevToolsSendGroupMessageMutation();

  useSignalRGroup(GROUP_PREFIX);
  useHubEvent('realTimeHub', 'BadgeCountsChanged', () => setGlobalState('Received'));
  useHubEvent('realTimeHub', 'GroupMessageUpdated', () => setGroupState('Received'));

  async function sendUpdate() {
    setGlobalState('Pending');
    setGroupState('Pending');
    await triggerUpdate();
    await sendGroupMessage({ groupPrefix: GROUP_PREFIX });
  }

  return (
    <View style={styles.content}>
      <Fact label="Mobile: SignalR Real-Time Updates FF state:" value={isOn ? 'ON' : 'OFF'} />
      <Fact label="Global Request State:" value={globalState ?? 'None'} />
      <Fact label="Group Request State:" value={groupState ?? 'None'} />
      <DeveloperButton onPress={sendUpdate} title="Send Update" />
    </View>
  );
}

function useRequestState() {
  const [state, setState] = useState<'Pending' | 'Received'>();

  useEffect(
    function forgetSoon() {
      if (state !== 'Received') return undefined;
      const timer = setTimeout(() => setState(undefined), RECEIVED_SHOWN_MS);
      return () => clearTimeout(timer);
    },
    [state],
  );

  return [state, setState] as const;
}

const styles = StyleSheet.create({
  content: { paddingVertical: 8, paddingHorizontal: 24, gap: 8 },
});
