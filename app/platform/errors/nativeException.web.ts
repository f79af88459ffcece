import { recordCall } from '../twin';

export function throwNativeException(message: string): void {
  recordCall('nativeException', 'throw', message);
}
