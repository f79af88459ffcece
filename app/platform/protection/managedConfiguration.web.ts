import { steered } from '../twin';

export async function readManagedConfiguration(): Promise<Record<string, unknown> | undefined> {
  return steered<Record<string, unknown> | undefined>('managedConfiguration', undefined);
}
