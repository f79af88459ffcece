import { combineReducers } from '@reduxjs/toolkit';
import { makeRequestReducer } from './makeRequest';
import { requestScheduleReducer } from './requestSchedule';
import { submissionReducer } from './submission';

export const requestReducer = combineReducers({
  makeRequest: makeRequestReducer,
  schedule: requestScheduleReducer,
  submission: submissionReducer,
});

export * from './makeRequest';
export * from './requestConfigurationTypes';
export type * from './requestDetails';
export * from './requestSchedule';
export * from './requestTimeConstants';
export * from './rights';
export * from './submission';
export type * from './types';
