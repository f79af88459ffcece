import { DozaraDate } from 'app/foundation/dates';

const MINUTES_KEPT_IN_HAND = 5;

interface TokenClaims {
  exp?: number;
  email?: string;
  sub?: string;
  nonce?: string;
  iat?: number;
  /** When the person last typed their password. */
  auth_time?: number;
}

/** The claims of a compact token, or null for anything that isn't one. */
export function parseJwt(token: string | null | undefined): TokenClaims | null {
  const claims = token?.split('.')[1];
  if (!claims) return null;
  try {
    const base64 = claims.replace(/=+$/, '').replace(/-/g, '+').replace(/_/g, '/');
    const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
    return JSON.parse(new TextDecoder().decode(bytes));
  } catch {
    return null;
  }
}

/** Nobody signed in before counts as the same: what was asked for then belongs to no one. */
export function isSameUser(idTokenBefore?: string | null, idToken?: string | null): boolean {
  return (
    !idTokenBefore ||
    idTokenBefore === idToken ||
    parseJwt(idTokenBefore)?.sub === parseJwt(idToken)?.sub
  );
}

export function getTokenExpiry(token: string | null | undefined): DozaraDate | undefined {
  const exp = parseJwt(token)?.exp;
  return exp === undefined ? undefined : new DozaraDate(new Date(exp * 1000));
}

let clockLeadMs = 0;

/**
 * Learns from a token that has just arrived how far this phone's clock is ahead of the provider's: on one
 * set an hour ahead every token would look expired, and be renewed for each call.
 */
export function compareClocks(newToken: string | undefined): void {
  const iat = parseJwt(newToken)?.iat;
  if (iat !== undefined) clockLeadMs = Date.now() - iat * 1000;
}

export function isTokenExpiringSoon(token: string | null | undefined): boolean {
  return minutesLeft(token) < MINUTES_KEPT_IN_HAND;
}

export function isTokenExpired(token: string | null | undefined): boolean {
  return minutesLeft(token) <= 0;
}

function minutesLeft(token: string | null | undefined): number {
  const expiry = getTokenExpiry(token);
  return expiry ? (expiry.toDate().getTime() + clockLeadMs - Date.now()) / 60_000 : 0;
}
