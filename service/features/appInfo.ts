import { type Endpoints, open } from '../calls/endpoint.ts';

const ping = open(() => 'pong');

export const appInfo: Endpoints = {
  'GET features': open(({ world }) =>
    [...world.hospital.switches].map(([FeatureKey, IsEnabled]) => ({ FeatureKey, IsEnabled })),
  ),
  'GET appinfo/ping': ping,
  'GET appInfo/ping': ping,
  'GET appInfo/version': open(({ world: { appVersion } }) => ({
    IsUpToDate: appVersion.isUpToDate,
    CurrentVersionSkipAllowance: appVersion.skipAllowance,
  })),
  // Their spans stand in the list of calls.
  'POST traces': open(() => undefined),
};
