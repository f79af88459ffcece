import { showFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { inCompany } from 'app/session/companies';
import { Api, getOwnAct, outcomeOfRepeatable } from 'app/session/server';
import { getMessagingArgs } from '../data/messagingArgs';
import { nameOfThread } from '../sending/tellUnlessInView';
import {
  convertMessageThreadDtoToCamelCase,
  type MessageThreadDto,
  refreshMessageThreads,
  takeMessageThreads,
} from '../state';

/** Into the archive, or out of it again. Resolves once the list knows; a failure has been told by then. */
export const archiveMessageThread = (companyKey: string, key: number, isArchived: boolean) =>
  archive(companyKey, [key], `${key}/archive`, { ArchiveThread: isArchived }, isArchived);

export const bulkArchiveMessageThreads = (
  companyKey: string,
  keys: number[],
  isArchived: boolean,
) =>
  archive(
    companyKey,
    keys,
    'archiveBulk',
    { MessageThreadKeys: keys, ArchiveThreads: isArchived },
    isArchived,
  );

const archive =
  (
    companyKey: string,
    keys: number[],
    path: string,
    body: object,
    isArchived: boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [messageThreadKey = 0, ...others] = keys;
    const name = nameOfThread(getState(), { companyKey, messageThreadKey });
    const act = { ...getOwnAct(), recordName: others.length ? undefined : name };
    const args = { ...getMessagingArgs(getState()), companyKey };
    const address = `messaging/${encodeURIComponent(companyKey)}/messageThreads/${path}`;
    const send = async () => {
      const answer = await Api._postJson<MessageThreadDto | MessageThreadDto[]>(address, body, {
        phiEnabled: args.phiEnabled,
        // It takes the place of the thread, with all who read along.
        keepsGaps: 2,
        // A link may have led into another company before the change was due.
        headers: inCompany(companyKey),
      });
      const threads = [answer ?? []].flat().filter((one) => one?.MessageThreadKey);
      dispatch(takeMessageThreads(args, threads.map(convertMessageThreadDtoToCamelCase)));
    };
    const outcome = await outcomeOfRepeatable(send, act);
    if (outcome.end !== 'done') {
      showFailure(`Conversations Not ${isArchived ? 'Archived' : 'Unarchived'}`, outcome);
    }
    dispatch(refreshMessageThreads());
  };
