import { getUserAuthInfo, isSameUser } from 'app/session/auth';
import type { Headers } from '../headers';
import { getStore } from '../storeAccess';
import { fetchAuthHeader } from './authHeader';
import { sendWithValidToken } from './tokenRenewal';

/**
 * For what has a way of its own to the service, such as a file. `send` gets the header that says who sends, and is
 * called once more with a new one if the service refuses the first.
 */
export async function sendSigned<Answer extends { status: number }>(
  send: (authorization: Headers | undefined) => Promise<Answer>,
): Promise<Answer> {
  const { dispatch, getState } = getStore();
  const readIdToken = () => getUserAuthInfo(getState())?.idToken;
  const sentBy = readIdToken();
  // A renewal that is due comes first: the second try is for a refusal.
  await fetchAuthHeader();
  if (!isSameUser(sentBy, readIdToken())) throw new Error('Somebody else has signed in');
  return dispatch(
    sendWithValidToken(
      async () => send(await fetchAuthHeader()),
      ({ status }) => status === 401,
    ),
  );
}
