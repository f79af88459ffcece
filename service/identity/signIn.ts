import type { IncomingMessage, ServerResponse } from 'node:http';
import type Provider from 'oidc-provider';
import { accountByEmail } from '../hospital/hospital.ts';
import { type Account, createNewAccount } from '../hospital/people.ts';
import { html, send } from '../web/answer.ts';
import type { Call } from '../web/call.ts';
import type { World } from '../world/world.ts';
import { createAccountPage, expiredPage, signInPage } from './signInPages.ts';

/** The pages between the app's request to sign in and the way back to the app. */
export async function answerSignIn(
  provider: Provider,
  world: World,
  call: Call,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const details = await provider.interactionDetails(request, response).catch(() => undefined);
  if (!details) return send(response, html(expiredPage(), 400));
  // The provider wants a phone app's user to see a page each time; whoever is signed in has seen one.
  if (details.prompt.name === 'consent') {
    return provider.interactionFinished(request, response, { consent: {} });
  }

  const asksForNewAccount = String(details.params.acr_values ?? '').includes(
    'redirectToCreateAccount:true',
  );
  const isCreating = call.query.has('create') || (asksForNewAccount && !call.query.size);
  const showPage = (problem?: string) =>
    html(isCreating ? createAccountPage(problem) : signInPage(world.hospital.accounts, problem));

  if (call.method !== 'POST') return send(response, showPage());

  const form = new URLSearchParams(call.body.toString());
  const result =
    form.get('action') === 'create' ? createAccount(world, form) : findAccount(world, form);
  if (typeof result === 'string') return send(response, showPage(result));
  const wayBack = await provider.interactionResult(request, response, {
    // Counted in whole seconds, and over by the time that the next sign-in asks how old it is.
    login: { accountId: result.userKey, ts: Math.floor(Date.now() / 1000) - 1 },
    consent: {},
  });
  await handOverSession(provider, details.session?.uid, result);
  response.writeHead(303, { Location: wayBack }).end();
}

/** Left alone, the provider sends another person over a sign-out page. */
async function handOverSession(provider: Provider, uid: string | undefined, account: Account) {
  const session = uid ? await provider.Session.findByUid(uid) : undefined;
  if (!session || session.accountId === account.userKey) return;
  session.accountId = account.userKey;
  await session.persist();
}

/** The account, or what is wrong in words for the page. */
function findAccount({ hospital }: World, form: URLSearchParams): Account | string {
  const clicked = hospital.accounts.find((one) => one.userKey === form.get('account'));
  if (clicked) return clicked;
  const typed = accountByEmail(hospital, form.get('email') ?? '');
  return typed && form.get('password') === typed.password
    ? typed
    : 'The e-mail address or the password is wrong.';
}

function createAccount({ hospital, clock }: World, form: URLSearchParams): Account | string {
  const email = form.get('email')?.trim().toLowerCase() ?? '';
  if (!email.includes('@')) return 'Enter an e-mail address.';
  if (accountByEmail(hospital, email)) return 'There is an account with this e-mail address.';
  const account = createNewAccount({
    number: hospital.accounts.length + 1,
    email,
    password: form.get('password') ?? '',
    firstName: form.get('firstName') ?? '',
    lastName: form.get('lastName') ?? '',
    creationDateUtc: clock.now().toISOString(),
  });
  hospital.accounts.push(account);
  return account;
}
