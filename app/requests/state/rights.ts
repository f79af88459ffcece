import type { RootState } from 'app/foundation/state';
import { getNavItemsInfo } from 'app/session/navItems';

/** Days that the rules block can be asked for. The service decides; this only shows it. */
export const isBypassRequestRulesEnabled = (state: RootState) =>
  getNavItemsInfo(state)?.IsBypassRequestRulesEnabled ?? false;

/** Several days are decided together, by one person after another. */
export const isRequestBundlingAndWorkflowsEnabled = (state: RootState) =>
  getNavItemsInfo(state)?.IsRequestBundlingAndWorkflowsEnabled ?? false;
