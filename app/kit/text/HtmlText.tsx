import { lazy, Suspense } from 'react';
import { CenteredSpinner } from '../loading/CenteredSpinner';

/** Few people ever see such a text, and reading it takes a library of its own. */
const HtmlContent = lazy(async () => ({ default: (await import('./HtmlContent')).HtmlContent }));

type HtmlTextProps = {
  html: string;
  /** For a text that may as well be plain: its lines stay, and all that isn't HTML. */
  mayBeTyped?: boolean;
  fontSize?: number;
};

/** Shows HTML that people outside the app wrote. Links open outside the app. */
export function HtmlText(props: HtmlTextProps) {
  return (
    <Suspense fallback={<CenteredSpinner />}>
      <HtmlContent {...props} />
    </Suspense>
  );
}
