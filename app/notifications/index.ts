export { unregisterDevice, unsubscribePushNotifications } from './registration';
