export type PhonePlatform = 'android' | 'ios';

/** What every call tells the service about the app and the phone that it runs on. */
export interface AppIdentity {
  /** Three numbers with dots between them; the service takes the third for the build number. */
  version: string;
  applicationIdentifier: string;
  platform: PhonePlatform;
  osVersion: string;
}

/** The names by which people know the phone and its system. */
export interface PhoneKind {
  osRelease: string;
  /** Android phones only. */
  model?: string;
}
