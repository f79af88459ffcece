import type { RootState } from 'app/foundation/state';
import { omit } from 'es-toolkit/object';
import type { CustomForm } from './customForm';
import { editForm, type FormEdit } from './editForm';

/** Of the bundle that a form was sent with. The form of the request in the making has none yet. */
type BundleKey = string | undefined;

/** Begins with the form as the service has it. Without one, all that was entered is forgotten. */
export const setRequestForm = (requestBundleKey: BundleKey, form?: CustomForm) =>
  ({ type: 'SET_REQUEST_FORM', payload: form, meta: { requestBundleKey } }) as const;

/** Every edit is made to the form as it is now, so an upload that ends late takes nothing back. */
export const editRequestForm = (requestBundleKey: BundleKey, edit: FormEdit) =>
  ({ type: 'EDIT_REQUEST_FORM', payload: edit, meta: { requestBundleKey } }) as const;

export type RequestFormAction = ReturnType<typeof setRequestForm | typeof editRequestForm>;

export function requestFormReducer(
  form: CustomForm | undefined,
  action: RequestFormAction,
): CustomForm | undefined {
  if (action.type === 'SET_REQUEST_FORM') return action.payload;
  return form && editForm(form, action.payload);
}

type BundleForms = Readonly<Record<string, CustomForm>>;

/** The forms of returned bundles that somebody corrects, by the key of the bundle. */
export function bundleFormsReducer(
  state: BundleForms = {},
  action: RequestFormAction,
): BundleForms {
  switch (action.type) {
    case 'SET_REQUEST_FORM':
    case 'EDIT_REQUEST_FORM': {
      const { requestBundleKey } = action.meta;
      if (requestBundleKey === undefined) return state;
      const form = requestFormReducer(state[requestBundleKey], action);
      return form ? { ...state, [requestBundleKey]: form } : omit(state, [requestBundleKey]);
    }
    default:
      return state;
  }
}

/** The form as the person has left it, of a bundle or of the request in the making. */
export const getRequestFormForContext = (state: RootState, requestBundleKey?: string) =>
  requestBundleKey === undefined
    ? state.requests.makeRequest.requestForm
    : state.requests.bundleForms[requestBundleKey];
