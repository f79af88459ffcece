import { createECDH, createHash, createPublicKey, verify } from 'node:crypto';

/**
 * Always the same key, so that tokens outlive a restart of the service. It protects invented data on
 * this machine only.
 */
export const signingKey = createKey('stand-in for the scheduling service');

const { d: _, ...publicPart } = signingKey;
const publicKey = createPublicKey({ key: publicPart, format: 'jwk' });

type Claims = { sub: string; exp: number; aud: string; email?: string; generation?: number };

/** The claims of a token that the issuer of this service signed, else nothing. Expiry is the caller's business. */
export function readToken(token: string, serviceUrl: string): Claims | undefined {
  const [head, claims, signature] = token.split('.');
  if (!head || !claims || !signature) return undefined;
  const isGenuine = verify(
    'sha256',
    Buffer.from(`${head}.${claims}`),
    { key: publicKey, dsaEncoding: 'ieee-p1363' },
    Buffer.from(signature, 'base64url'),
  );
  if (!isGenuine) return undefined;
  const parsed = JSON.parse(Buffer.from(claims, 'base64url').toString());
  return parsed.iss === `${serviceUrl}/identity` ? parsed : undefined;
}

function createKey(seed: string) {
  const curve = createECDH('prime256v1');
  curve.setPrivateKey(createHash('sha256').update(seed).digest());
  const [, ...point] = curve.getPublicKey();
  return {
    kty: 'EC',
    crv: 'P-256',
    x: Buffer.from(point.slice(0, 32)).toString('base64url'),
    y: Buffer.from(point.slice(32)).toString('base64url'),
    d: curve.getPrivateKey().toString('base64url'),
    kid: 'service',
    alg: 'ES256',
    use: 'sig',
  } as const;
}
