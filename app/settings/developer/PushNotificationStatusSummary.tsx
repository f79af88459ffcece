import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { readDeviceIdentifier } from 'app/platform/device/device';
import { getSelectedCompanyKey } from 'app/session/companies';
import {
  getPushNotificationState,
  isPushNotificationFunctioning,
  PushNotificationListenerState,
  PushNotificationPermission,
  type PushNotificationState,
  usePushNotificationTestMessageMutation,
  usePushNotificationTestNotificationCenterMessageMutation,
} from 'app/session/push/state';
import { getCurrentUser } from 'app/session/users';
import { StyleSheet, View } from 'react-native';
import { DeveloperButton } from './DeveloperButton';
import { Fact, StatusRow } from './StatusRow';

const { MobilePushNotificationLibraryConsolidation } = FeatureKey;

export function PushNotificationStatusSummary() {
  const isConsolidated = useIsOn(MobilePushNotificationLibraryConsolidation);
  const { permission, listenerState } = useAppSelector(getPushNotificationState);
  return (
    <StatusRow
      isWorking={isPushNotificationFunctioning(isConsolidated, permission, listenerState)}
      onPress={() =>
        DismissibleAlert.alert('Push Notification Diagnostics', CurrentPushDiagnostics, {
          showCancel: false,
        })
      }
      title="Push Notification State"
    />
  );
}

/** Follows what changes while it is open. */
function CurrentPushDiagnostics() {
  return (
    <PushNotificationDiagnostics
      isMobilePushNotificationLibraryConsolidationEnabled={useIsOn(
        MobilePushNotificationLibraryConsolidation,
      )}
      pushNotificationState={useAppSelector(getPushNotificationState)}
    />
  );
}

interface PushNotificationDiagnosticsProps {
  pushNotificationState: PushNotificationState;
  isMobilePushNotificationLibraryConsolidationEnabled: boolean;
}

function PushNotificationDiagnostics({
  pushNotificationState: { permission, listenerState },
  isMobilePushNotificationLibraryConsolidationEnabled: isConsolidated,
}: PushNotificationDiagnosticsProps) {
  const receiver = useReceiver();
  const [sendTestMessage] = usePushNotificationTestMessageMutation();

  return (
    <View style={styles.content}>
      <Fact label="Consolidation FF Enabled:" value={String(isConsolidated)} />
      <Fact label="Permission State:" value={PushNotificationPermission[permission]} />
      <Fact label="Listener State:" value={PushNotificationListenerState[listenerState]} />
      <DeveloperButton
        onPress={() => sendTestMessage({ testMessageRequest: { ...receiver, title: 'Hello' } })}
        title="Send Test Notification"
      />
    </View>
  );
}

export function PushNotificationCenterMessageTest() {
  const receiver = useReceiver();
  const [sendNotice] = usePushNotificationTestNotificationCenterMessageMutation();

  async function send(typed = '') {
    const key = Number.parseInt(typed, 10);
    const { error } = await sendNotice({
      testNotificationCenterMessageRequest: {
        ...receiver,
        notificationCenterItemKey: Number.isNaN(key) ? null : key,
        deviceIdentifier: await readDeviceIdentifier(),
      },
    });
    if (error) {
      DismissibleAlert.alert('Send Notification Error', JSON.stringify(error), {
        showCancel: false,
      });
    }
  }

  return (
    <DeveloperButton
      onPress={() =>
        DismissibleAlert.prompt(
          'Send Push Notification',
          [{ text: 'Send', onPress: send }],
          { subTitle: 'Enter Notification Center Message Key' },
          { maxLength: 10, multiline: false },
        )
      }
      title="Send Notification Center Push Notification"
    />
  );
}

function useReceiver() {
  // An alert may outlast the session by a moment.
  const companyKey = useAppSelector(getSelectedCompanyKey) ?? undefined;
  return { userKey: useAppSelector(getCurrentUser)?.UserKey, companyKey };
}

const styles = StyleSheet.create({
  content: { paddingVertical: 8, paddingHorizontal: 24, gap: 8 },
});
