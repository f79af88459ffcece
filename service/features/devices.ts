import { type Endpoints, signedIn } from '../calls/endpoint.ts';
import type { Device, World } from '../world/world.ts';

/** Each phone belongs to whoever registered it last. */
export const devices: Endpoints = {
  'POST device': signedIn(({ account, world, body }) => {
    for (const name of ['ApplicationIdentifier', 'Platform', 'OSVersion']) body(name);
    register(world, {
      userKey: account.userKey,
      deviceIdentifier: body('DeviceIdentifier'),
      pushToken: body('PushToken'),
      isSubscribed: false,
    });
  }),
  'DELETE device': signedIn(({ world, body }) => {
    for (const name of ['ApplicationIdentifier', 'Platform']) body(name);
    forget(world, body('DeviceIdentifier'), false);
  }),

  'POST PushNotification/Subscribe': signedIn(({ account, world, body }) => {
    for (const name of ['applicationIdentifier', 'osVersion', 'apnsPushToken']) body(name);
    register(world, {
      userKey: account.userKey,
      deviceIdentifier: body('deviceIdentifier'),
      pushToken: body('pushToken'),
      isSubscribed: true,
    });
  }),
  'POST PushNotification/Unsubscribe': signedIn(({ world, body }) => {
    forget(world, body('deviceIdentifier'), true);
  }),
  'POST PushNotification/TestMessage': signedIn(({ body }) => {
    for (const name of ['userKey', 'companyKey', 'title']) body(name);
  }),
  'POST PushNotification/TestNotificationCenterMessage': signedIn(({ body }) => {
    for (const name of ['userKey', 'companyKey', 'deviceIdentifier']) body(name);
  }),
};

function register(world: World, device: Device) {
  forget(world, device.deviceIdentifier, device.isSubscribed);
  world.devices.push(device);
}

function forget(world: World, identifier: string, isSubscribed: boolean) {
  world.devices = world.devices.filter(
    (device) => device.deviceIdentifier !== identifier || device.isSubscribed !== isSubscribed,
  );
}
