import { combineReducers } from '@reduxjs/toolkit';
import { draftsReducer } from './drafts';
import { elsewhereReducer } from './elsewhere';
import { makeRequestReducer } from './makeRequest';
import { bundleFormsReducer } from './requestForms';
import { requestScheduleReducer } from './requestSchedule';
import { submissionReducer } from './submission';

export const requestReducer = combineReducers({
  makeRequest: makeRequestReducer,
  elsewhere: elsewhereReducer,
  bundleForms: bundleFormsReducer,
  drafts: draftsReducer,
  schedule: requestScheduleReducer,
  submission: submissionReducer,
});

export * from './customForm';
export {
  type ApproverFilter,
  changeDraft,
  closeDraft,
  getDraft,
  type RequestDraft,
} from './drafts';
export type { FieldEdit } from './editForm';
export { changeCompanyOfRequest } from './elsewhere';
export * from './makeRequest';
export * from './requestConfigurationTypes';
export type * from './requestDetails';
export * from './requestDetailsAction';
export { editRequestForm, getRequestFormForContext, setRequestForm } from './requestForms';

declare module 'app/foundation/state' {
  interface RootState {
    requests: ReturnType<typeof requestReducer>;
  }
}

export * from './requestSchedule';
export * from './requestTimeConstants';
export * from './rights';
export * from './submission';
export type * from './types';
