import type { Account } from '../hospital/people.ts';
import { escapeHtml } from '../web/answer.ts';

export function signInPage(accounts: Account[], problem?: string) {
  return page(
    'Sign in',
    `${problemText(problem)}
    <form method="post">
      <label>E-mail address <input name="email" type="email" autocomplete="username" required></label>
      <label>Password <input name="password" type="password" autocomplete="current-password" required></label>
      <button name="action" value="password">Sign In</button>
    </form>
    <p><a href="?create">Create an account</a></p>
    <h2>Test accounts</h2>
    <form method="post"><ul>${accounts.map(accountRow).join('')}</ul></form>`,
  );
}

export function createAccountPage(problem?: string) {
  return page(
    'Create an account',
    `${problemText(problem)}
    <form method="post" action="?create">
      <label>First name <input name="firstName" autocomplete="given-name" required></label>
      <label>Last name <input name="lastName" autocomplete="family-name" required></label>
      <label>E-mail address <input name="email" type="email" autocomplete="username" required></label>
      <label>Password <input name="password" type="password" autocomplete="new-password" required></label>
      <button name="action" value="create">Create Account</button>
    </form>
    <p><a href="?">I have an account</a></p>`,
  );
}

export function expiredPage() {
  return page('Sign-in expired', '<p>Go back to the app and sign in again.</p>');
}

function accountRow(account: Account) {
  const name = escapeHtml(`${account.firstName} ${account.lastName}`);
  return `<li><button name="account" value="${account.userKey}">${name}</button> <span>${escapeHtml(account.use)}</span></li>`;
}

const problemText = (problem?: string) =>
  problem ? `<p role="alert">${escapeHtml(problem)}</p>` : '';

function page(title: string, content: string) {
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { font: 16px/1.5 system-ui, sans-serif; color: #1d2733; background: #f4f6f8; margin: 0 }
  main { max-width: 26rem; margin: 0 auto; padding: 1.5rem }
  h2 { font-size: 1.1rem; margin-top: 2rem }
  label { display: block; margin-bottom: 1rem }
  input { display: block; width: 100%; box-sizing: border-box; font: inherit; padding: .6rem; border: 1px solid #66758a; border-radius: 6px; background: #fff }
  button { font: inherit; padding: .6rem 1rem; border: 0; border-radius: 6px; background: #1c5d99; color: #fff; cursor: pointer }
  ul { list-style: none; padding: 0 }
  li { margin-bottom: .8rem }
  li button { display: block; padding: .3rem .8rem; background: #fff; color: #1c5d99; border: 1px solid #1c5d99 }
  li span { font-size: .9rem }
  [role=alert] { color: #a3121f; font-weight: 600 }
</style>
<main><h1>${title}</h1>${content}</main>
</html>`;
}
