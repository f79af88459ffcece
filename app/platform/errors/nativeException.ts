import { requireOptionalNativeModule } from 'expo';

interface NativeExceptionModule {
  throwNativeException: (message: string) => void;
}

/** Ends the app, so that developers see whether its native reports arrive. */
export function throwNativeException(message: string): void {
  requireOptionalNativeModule<NativeExceptionModule>('NativeException')?.throwNativeException(
    message,
  );
}
