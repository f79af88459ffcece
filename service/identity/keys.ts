import { createECDH, createHash, createPublicKey, type JsonWebKey, verify } from 'node:crypto';

export const SIGNING_ALGORITHM = 'ES256';

/**
 * Always the same key, so that tokens outlive a restart of the service. It protects invented data on
 * this machine only.
 */
export function signingKey(): JsonWebKey & { kid: string; alg: string; use: string } {
  const curve = createECDH('prime256v1');
  curve.setPrivateKey(createHash('sha256').update('stand-in for the scheduling service').digest());
  const point = curve.getPublicKey();
  return {
    kty: 'EC',
    crv: 'P-256',
    x: point.subarray(1, 33).toString('base64url'),
    y: point.subarray(33).toString('base64url'),
    d: curve.getPrivateKey().toString('base64url'),
    kid: 'service',
    alg: SIGNING_ALGORITHM,
    use: 'sig',
  };
}

export type Claims = Record<string, unknown> & { iss: string; sub: string; exp: number };

/** The claims of a token that this issuer signed, else nothing. Expiry is the caller's business. */
export function createTokenReader(issuer: string) {
  const { d: _, ...publicPart } = signingKey();
  const key = createPublicKey({ key: publicPart, format: 'jwk' });

  return function readToken(token: string): Claims | undefined {
    const [head, claims, signature] = token.split('.');
    if (!head || !claims || !signature) return undefined;
    const isGenuine = verify(
      'sha256',
      Buffer.from(`${head}.${claims}`),
      { key, dsaEncoding: 'ieee-p1363' },
      Buffer.from(signature, 'base64url'),
    );
    if (!isGenuine) return undefined;
    const parsed = JSON.parse(Buffer.from(claims, 'base64url').toString()) as Claims;
    return parsed.iss === issuer ? parsed : undefined;
  };
}
