import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import type { FieldPageParams } from './formPlace';

interface TitledParams extends FieldPageParams {
  /** Of the whole form, and of a field that can only be read. */
  requestFormName?: string;
  fieldName?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    GuidedRequestCustomRequestForm: Pick<TitledParams, 'requestFormName'>;
  }
}

/** The header of a form, or of a page for one of its fields: it is called as the company calls it. */
export function formScreenOptions(screen: string, defaultTitle = 'Request Form') {
  return (context: ScreenContext) => {
    const params = getNavParameters<TitledParams>(context.route);
    const title = params.requestFormName || params.fieldData?.name || params.fieldName;
    return detailsOptions(title || defaultTitle, `${screen}:Back`)(context);
  };
}
