import { combineReducers } from '@reduxjs/toolkit';
import { approverChoicesReducer } from './approverChoices';
import { makeRequestReducer } from './makeRequest';
import { bundleFormsReducer } from './requestForms';
import { requestScheduleReducer } from './requestSchedule';
import { submissionReducer } from './submission';

export const requestReducer = combineReducers({
  makeRequest: makeRequestReducer,
  bundleForms: bundleFormsReducer,
  approverChoices: approverChoicesReducer,
  schedule: requestScheduleReducer,
  submission: submissionReducer,
});

export {
  type ApproverChoice,
  type ApproverFilter,
  chooseApprover,
  forgetApprover,
  getApproverChoice,
} from './approverChoices';
export * from './customForm';
export type { FieldEdit } from './editForm';
export * from './makeRequest';
export * from './requestConfigurationTypes';
export type * from './requestDetails';
export * from './requestDetailsAction';
export {
  editRequestForm,
  getRequestFormForContext,
  setRequestForm,
} from './requestForms';
export * from './requestSchedule';
export * from './requestTimeConstants';
export * from './rights';
export * from './submission';
export type * from './types';
