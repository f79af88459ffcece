import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { getNewMessage, newMessageName } from '../state';
import type { ComposeMessageBodyParams } from './composeParams';

/** For the screen as well as for the buttons above it. */
export function useNewMessage(route: ScreenContext['route']) {
  const { recipientUsers } = getNavParameters<ComposeMessageBodyParams>(route);
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const name = newMessageName(companyKey, recipientUsers);
  const draft = useAppSelector((state) => getNewMessage(state, name));
  return { companyKey, name, draft, recipients: recipientUsers ?? draft.recipients };
}
