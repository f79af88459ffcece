import { accountOrRefuse, companyOrRefuse } from './calls/access.ts';
import { type Answer, escapeHtml, html, Refusal } from './web/answer.ts';
import type { Call } from './web/call.ts';
import type { World } from './world/world.ts';

/** Stands for the pages of the service's web site and customer portal that the app shows or opens. */
export function answerSite(call: Call, world: World): Answer {
  if (/^site\/(New)?Daily\//.test(call.path) && !describeReader(call, world)) {
    return { status: 302, headers: { Location: '/site/login' } };
  }
  const address = escapeHtml(`${call.path}${call.query.size ? `?${call.query}` : ''}`);
  return html(`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Dozara</title>
<style>
  body { margin: 1.5rem; font: 16px/1.5 system-ui, sans-serif; overflow-wrap: anywhere }
</style>
<h1>Dozara</h1>
<p>This page stands for <code>${address}</code>.</p>
${contentOf(call, world)}
</html>`);
}

function contentOf(call: Call, world: World): string {
  if (call.path === 'site/Mobile/Schedule') return scheduleContent(call, world);
  if (/^site\/(TimeClock|(New)?Daily)\//.test(call.path)) return menuPageContent(call, world);
  if (call.path.startsWith('site/CalendarSync/')) return calendarSyncContent(call, world);
  if (call.path.startsWith('site/Credentialing/')) return credentialingContent(call, world);
  return '';
}

/** It stands for a site of its own: whoever opens it brings a token, and no header of the app. */
const credentialingContent = (call: Call, world: World) =>
  `<p>${escapeHtml(describeReader(call, world, call.path.split('/').at(-1)) ?? NOBODY)}</p>`;

/** With a header of the site, for which the app has its own. */
const menuPageContent = (
  call: Call,
  world: World,
) => `<nav id="kv-header-nav">Menu of the site</nav>
<main id="content"><p>${escapeHtml(describeReader(call, world) ?? NOBODY)}</p></main>`;

/** What its button posts also stands beside it: the browser shows the page without its scripts. */
function calendarSyncContent(call: Call, world: World) {
  const message = { type: 'copy', text: `${world.url.replace('http', 'webcal')}/calendar.ics` };
  return `<p>${escapeHtml(describeReader(call, world) ?? NOBODY)}</p>
<button data-posts="${escapeHtml(JSON.stringify(message))}"
  onclick="ReactNativeWebView.postMessage(this.dataset.posts)">Copy Address</button>
<p><a href="Help">How to add it to your calendar</a></p>`;
}

/** Says for whom the page was opened, and leads to places inside and outside the site. */
function scheduleContent(call: Call, world: World) {
  return `<p>${escapeHtml(describeReader(call, world) ?? NOBODY)}</p>
<ul>
  <li><a href="Help">Another page of the site</a></li>
  <li><a href="https://www.example.org/">A page elsewhere</a></li>
  <li><a href="tel:+15550100">The desk, by phone</a></li>
</ul>`;
}

const NOBODY = 'Not signed in: no valid token came with this page.';

/** Undefined without a token that the service takes. */
function describeReader(
  call: Call,
  world: World,
  companyKey = String(call.headers['x-dozara-companykey']),
) {
  try {
    const account = accountOrRefuse(call, world);
    const company = companyOrRefuse(world, account, companyKey);
    return `Signed in as ${account.firstName} ${account.lastName} of ${company.name}.`;
  } catch (problem) {
    if (problem instanceof Refusal) return undefined;
    throw problem;
  }
}
