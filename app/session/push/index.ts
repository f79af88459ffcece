export { giveUpPushNotifications, keepRegistered, unregisterDevice } from './register';
export * from './state';
export { usePushNotifications } from './usePushNotifications';
