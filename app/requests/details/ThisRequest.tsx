import { ThisRecord } from 'app/answers';
import type { ReactNode } from 'react';
import type { RequestDetailsData } from '../state';
import { type RequestParams, useRequest } from './useRequest';

type ThisRequestProps = {
  params: RequestParams;
  children: (request: RequestDetailsData) => ReactNode;
};

export function ThisRequest({ params, children }: ThisRequestProps) {
  return (
    <ThisRecord name="request" query={useRequest(params)}>
      {children}
    </ThisRecord>
  );
}
