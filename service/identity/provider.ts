import Provider from 'oidc-provider';
import type { World } from '../world/world.ts';
import { signingKey } from './keys.ts';
import { createStorage } from './storage.ts';

const CLIENT_ID = 'dozara-mobile';
const APP_SCOPES = 'openid email profile offline_access mobile_api';
const PHONE_REDIRECT = 'dozara://identity/callback';
const BROWSER_REDIRECT = /^http:\/\/localhost(:\d+)?\/identity\/callback$/;

const MINUTE = 60;
const DAY = 24 * 60 * MINUTE;

export function createProvider(world: World, signInsFile?: string) {
  const audience = `${world.url}/api/`;
  const provider = new Provider(`${world.url}/identity`, {
    adapter: createStorage(signInsFile),
    clients: [
      {
        client_id: CLIENT_ID,
        application_type: 'native',
        token_endpoint_auth_method: 'none',
        grant_types: ['authorization_code', 'refresh_token'],
        response_types: ['code'],
        redirect_uris: [PHONE_REDIRECT],
        id_token_signed_response_alg: signingKey.alg,
      },
    ],
    jwks: { keys: [signingKey] },
    cookies: { keys: ['service'] },
    scopes: ['openid', 'offline_access'],
    claims: { openid: ['sub'], email: ['email'], profile: ['given_name', 'family_name'] },
    // The app reads the e-mail address from the identity token itself.
    conformIdTokenClaims: false,
    pkce: { required: () => true },
    rotateRefreshToken: true,
    // Left alone, the provider ties lasting sign-ins to a consent page, of which there is none.
    issueRefreshToken: async () => true,
    expiresWithSession: async () => false,
    ttl: {
      AccessToken: () => world.identity.accessTokenSeconds,
      AuthorizationCode: MINUTE,
      IdToken: 60 * MINUTE,
      Interaction: 60 * MINUTE,
      RefreshToken: 180 * DAY,
      Grant: 180 * DAY,
      Session: 14 * DAY,
    },
    features: {
      devInteractions: { enabled: false },
      revocation: { enabled: true, allowedPolicy: () => true },
      resourceIndicators: {
        enabled: true,
        defaultResource: () => audience,
        useGrantedResource: () => true,
        getResourceServerInfo: () => ({
          audience,
          scope: 'mobile_api',
          accessTokenFormat: 'jwt',
          jwt: { sign: { alg: signingKey.alg } },
        }),
      },
    },
    extraTokenClaims: () => ({ generation: world.identity.generation }),
    formats: {
      customizers: {
        jwt: (_context, _token, jwt) => {
          const seconds = Math.round(world.clock.ahead() / 1000);
          jwt.payload.iat = Number(jwt.payload.iat) + seconds;
          jwt.payload.exp = Number(jwt.payload.exp) + seconds;
        },
      },
    },
    interactions: { url: (_context, interaction) => `/identity/sign-in/${interaction.uid}` },
    findAccount: (_context, userKey) => {
      const account = world.hospital.accounts.find((one) => one.userKey === userKey);
      if (!account) return undefined;
      return {
        accountId: userKey,
        claims: () => ({
          sub: userKey,
          email: account.email,
          given_name: account.firstName,
          family_name: account.lastName,
        }),
      };
    },
    // The app is the service's own: nobody is asked to share their data with it.
    loadExistingGrant: async (context) => {
      const grant = new context.oidc.provider.Grant({
        clientId: context.oidc.client?.clientId,
        accountId: context.oidc.session?.accountId,
      });
      grant.addOIDCScope(APP_SCOPES);
      grant.addResourceScope(audience, 'mobile_api');
      await grant.save();
      return grant;
    },
  });

  provider.Client.prototype.redirectUriAllowed = (address: string) =>
    address === PHONE_REDIRECT || BROWSER_REDIRECT.test(address);

  return provider;
}
