import { type Answer, escapeHtml, html } from './web/answer.ts';
import type { Call } from './web/call.ts';

/** Stands for the pages of the service's web site and customer portal that the app shows or opens. */
export function answerSite(call: Call): Answer {
  const address = escapeHtml(`${call.path}${call.query.size ? `?${call.query}` : ''}`);
  return html(`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Dozara</title>
<h1>Dozara</h1>
<p>This page stands for <code>${address}</code>.</p>
</html>`);
}
