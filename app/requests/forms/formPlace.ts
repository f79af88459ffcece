import type { CustomFormField } from '../state';

/** Where a form is filled in. */
export interface FormPlace {
  /** Comes before the names of the pages on which fields are filled in. */
  routePrefix: 'GuidedRequest' | 'RequestBundle' | 'NotificationCenterRequestBundle';
  /** Of a bundle that came back. Without it, the form belongs to the request in the making. */
  requestBundleKey?: string;
}

/** Of the page for one field. */
export interface FieldPageParams extends Pick<FormPlace, 'requestBundleKey'> {
  requestFormKey: string;
  /** As it was when the page was opened. */
  fieldData: CustomFormField;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}RequestFormDropDownSelect`]: FieldPageParams;
    [name: `${string}RequestFormAutoCompleteSelect`]: FieldPageParams;
    [name: `${string}RequestFormNotifyStaffSelect`]: FieldPageParams;
  }
}
