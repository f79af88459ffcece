export { giveUpPushNotifications, keepRegistered, unregisterDevice } from './register';
export { usePushNotifications } from './usePushNotifications';
