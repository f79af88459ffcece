import { Answered } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { FailedPage } from 'app/kit';
import { back, RouteKey } from 'app/session/navigation';
import { type ReactNode, useContext } from 'react';
import type { RequestDetailsData } from '../state';
import { type RequestParams, useRequest } from './useRequest';

type ThisRequestProps = {
  params: RequestParams;
  children: (request: RequestDetailsData) => ReactNode;
};

/** The request that a screen is for, once it is there. One that was deleted says so, and leads back. */
export function ThisRequest({ params, children }: ThisRequestProps) {
  const query = useRequest(params);
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  return (
    <Answered query={query}>
      {(request) =>
        request ? (
          children(request)
        ) : (
          <FailedPage
            buttonTitle="Back"
            message="This request is no longer available."
            onRetry={() => dispatch(back({ key: routeKey }))}
          />
        )
      }
    </Answered>
  );
}
