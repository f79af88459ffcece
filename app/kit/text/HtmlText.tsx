import { CenteredSpinner } from 'app/kit/loading/CenteredSpinner';
import { lazy, Suspense } from 'react';

/** Few people ever see such a text, and reading it takes a library of its own. */
const HtmlContent = lazy(async () => ({ default: (await import('./HtmlContent')).HtmlContent }));

/** Shows HTML that people outside the app wrote. Links open outside the app. */
export function HtmlText({ html }: { html: string }) {
  return (
    <Suspense fallback={<CenteredSpinner />}>
      <HtmlContent html={html} />
    </Suspense>
  );
}
