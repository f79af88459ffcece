import { type Endpoints, open, signedIn } from '../calls/endpoint.ts';
import type { Account } from '../hospital/people.ts';
import { readToken } from '../identity/keys.ts';
import { Refusal } from '../web/answer.ts';

export const security: Endpoints = {
  'POST LoginWithIdToken': open(({ body, world }) => {
    const email = readToken(body('token'), world.url)?.email;
    if (!email) throw new Refusal(401, { Message: 'The identity token is not valid.' });
    return { Email: email };
  }),
  'POST user/pin': signedIn(({ account, body }) => {
    const pin = body('MobilePIN');
    if (!/^\d{4}$/.test(pin))
      return { HasError: true, ErrorMessage: 'The PIN must have 4 digits.' };
    account.pin = pin;
    return { HasError: false, ErrorMessage: null };
  }),
  'POST user/pin/authenticate': signedIn(({ account, body }) => body('MobilePIN') === account.pin),
  'POST user/updatePreferredAuthType': signedIn(({ account, body }) => {
    const type = body<Account['mobileAuthorizationType']>('MobileAuthorizationType');
    if (![0, 1, 2, 3].includes(type)) throw new Refusal(400, { Message: 'Unknown type.' });
    account.mobileAuthorizationType = type;
  }),
};
