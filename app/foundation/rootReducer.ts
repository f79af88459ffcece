import { combineReducers } from '@reduxjs/toolkit';
import { emptySplitApi } from './emptySplitApi';

export const rootReducer = combineReducers({
  [emptySplitApi.reducerPath]: emptySplitApi.reducer,
});
