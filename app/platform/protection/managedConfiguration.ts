import Emm from '@mattermost/react-native-emm';

/** What the organisation's device management has laid down for this app; none where it can't. */
export async function readManagedConfiguration(): Promise<Record<string, unknown> | undefined> {
  return (await Emm.getManagedConfig<Record<string, unknown>>()) ?? {};
}
