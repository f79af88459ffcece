import { requireNativeModule } from 'expo';

interface ManagedConfigurationModule {
  read: () => Record<string, string | null>;
}

/** What the organisation's device management has laid down for this app; empty where it has none. */
export async function readManagedConfiguration(): Promise<Record<string, unknown> | undefined> {
  return requireNativeModule<ManagedConfigurationModule>('ManagedConfiguration').read();
}
