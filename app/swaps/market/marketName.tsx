import { type RootState, useAppSelector } from 'app/foundation/state';
import { AccessibleTitle } from 'app/kit';
import { getNavItemsInfo } from 'app/session/navItems';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';

/** What the company calls its market of shifts. */
export const getMarketName = (state: RootState): string =>
  getNavItemsInfo(state)?.SwapMarketDisplayLabel || 'Available Shifts';

export const useMarketName = () => useAppSelector(getMarketName);

/** The header of a page that is named after the market, such as "Send to Available Shifts". */
export const marketPageOptions =
  (before = '', options = detailsOptions('')) =>
  (context: ScreenContext) => ({
    ...options(context),
    headerTitle: () => <MarketTitle before={before} />,
  });

function MarketTitle({ before }: { before: string }) {
  const title = `${before}${useMarketName()}`;
  return <AccessibleTitle testProperty={`Header:${title}`} title={title} />;
}
