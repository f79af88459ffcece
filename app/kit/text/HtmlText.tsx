import { CenteredSpinner } from '../loading/CenteredSpinner';
import { useModule } from '../loading/useModule';
import { FailedBanner } from '../notices/FailedBanner';

type HtmlTextProps = {
  html: string;
  /** For a text that may as well be plain: its lines stay, and all that isn't HTML. */
  mayBeTyped?: boolean;
  fontSize?: number;
};

/**
 * Shows HTML that people outside the app wrote. Links open outside the app. Few people ever see such a text, and reading it
 * takes a library of its own.
 */
export function HtmlText(props: HtmlTextProps) {
  const { module, hasFailed, retry } = useModule(() => import('./HtmlContent'));
  if (hasFailed) return <FailedBanner message="This text couldn't be loaded." onRetry={retry} />;
  return module ? <module.HtmlContent {...props} /> : <CenteredSpinner />;
}
