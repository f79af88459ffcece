import { CenteredSpinner } from '../loading/CenteredSpinner';
import { useModule } from '../loading/useModule';
import { FailedBanner } from '../notices/FailedBanner';

/** Few people ever see such a text, and reading it takes a library of its own. */
const loadContent = () => import('./HtmlContent');

const NOT_FETCHED = "This text couldn't be loaded. Check your connection and try again.";

type HtmlTextProps = {
  html: string;
  /** For a text that may as well be plain: its lines stay, and all that isn't HTML. */
  mayBeTyped?: boolean;
  fontSize?: number;
};

/** Shows HTML that people outside the app wrote. Links open outside the app. */
export function HtmlText(props: HtmlTextProps) {
  const { module, hasFailed, retry } = useModule(loadContent);
  if (hasFailed) return <FailedBanner message={NOT_FETCHED} onRetry={retry} />;
  return module ? <module.HtmlContent {...props} /> : <CenteredSpinner />;
}
