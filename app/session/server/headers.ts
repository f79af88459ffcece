import type { FetchArgs } from '@reduxjs/toolkit/query';
import { DozaraConfig, environmentIsDev } from 'app/foundation/config';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { readAppIdentity } from 'app/platform/device/device';
import { readManagedConfiguration } from 'app/platform/protection/managedConfiguration';
import { CompanyHeaderName, getSelectedCompanyKey } from 'app/session/companies';
import type { Act } from './changes/act';

const OverrideCompanyHeaderName = 'X-Dozara-Override-CompanyKey';
const MDM_KEY_HEADER = 'MDMKey';

export type Headers = Record<string, string>;

/** What older calls tell besides. */
export function buildOlderHeaders(): Headers {
  const { version } = readAppIdentity();
  return {
    'X-Requested-With': 'XMLHttpRequest',
    MobileBuildNumber: version.split('.')[2] ?? '0',
  };
}

/** Of their questions and changes, but not of files. */
export const buildJsonHeaders = (phiEnabled = false): Headers => ({
  Accept: 'application/json',
  'Content-Type': 'application/json',
  phiEnabled: String(phiEnabled),
});

/** For a query that one of the service's older calls answers: those are told more than newer ones, whoever sends them. */
export const asOlderCall = (request: FetchArgs): FetchArgs => ({
  ...request,
  headers: { ...buildOlderHeaders(), ...buildJsonHeaders() },
});

/** Of an act, or else of the company that is open. */
export function buildCompanyHeader(of: RootState | Act): Headers | undefined {
  const companyKey = 'pressedAt' in of ? of.companyKey : getSelectedCompanyKey(of);
  return companyKey ? { [CompanyHeaderName]: companyKey } : undefined;
}

export function buildOverrideCompanyHeader(companyKey?: string | null): Headers | undefined {
  return companyKey ? { [OverrideCompanyHeaderName]: companyKey } : undefined;
}

export async function buildMdmHeader(state: RootState): Promise<Headers | undefined> {
  const key = await getMdmKey(state);
  return key ? { [MDM_KEY_HEADER]: key } : undefined;
}

/** The key that tells the service which organisation manages this device. */
export async function getMdmKey(state: RootState): Promise<string | undefined> {
  if (!isFeatureEnabled(state, FeatureKey.MobileDeviceManagement)) return undefined;
  try {
    const configuration = await readManagedConfiguration();
    if (configuration) return configuration.dozaraMdmKey as string | undefined;
  } catch (error) {
    Log.warn(error as Error, { logTag: 'API' });
    return undefined;
  }
  return environmentIsDev() ? DozaraConfig.mdmKey : undefined;
}

export function getApiUrl(): string {
  return DozaraConfig.apiCoreUrl;
}

/** Tokens, company and device keys are for the scheduling service alone. */
export function isOwnService(address: string): boolean {
  return new URL(address).origin === new URL(getApiUrl()).origin;
}

/** A full address is taken as it stands, but never over a connection that others can read. */
export function addressOf(path: string): string {
  if (!/^https?:/i.test(path)) return getApiUrl() + path;
  if (/^http:/i.test(path) && !environmentIsDev()) {
    throw new Error('Refused to call an unencrypted address');
  }
  return path;
}
