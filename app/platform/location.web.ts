import { LocationPermission } from './locationPermission';
import { recordCall, steered } from './twin';

export { LocationPermission };

interface LocationAnswer {
  permission?: LocationPermission;
  /** What the person answers when the phone asks. */
  whenAsked?: LocationPermission;
}

export async function getLocationPermission(): Promise<LocationPermission> {
  return steered<LocationAnswer>('location', {}).permission ?? LocationPermission.Denied;
}

export async function requestLocationPermission(): Promise<LocationPermission> {
  recordCall('location', 'requestPermission');
  return steered<LocationAnswer>('location', {}).whenAsked ?? getLocationPermission();
}
