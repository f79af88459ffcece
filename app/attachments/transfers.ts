import { ApiError } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import type { PickedFile } from 'app/platform/files/filePicker';
import { downloadFile, uploadFile } from 'app/platform/files/fileTransfer';
import { getUserAuthInfo, isOverlayHidden, isSameUser } from 'app/session/auth';
import { isPhiBlockedByAuth } from 'app/session/navItems';
import { askAcrossAbsence, getApiUrl, sendSigned } from 'app/session/server';
import { withTimeout } from 'es-toolkit/promise';

/** Failing services and proxies say "200 OK" as well, with nothing, an empty record or a page of their own. */
const KEY = /^(?!null$)[^\s<>{}[\]]+$/;

/** The largest file takes so long over half a megabit. */
const LONGEST_UPLOAD_MS = 10 * 60_000;

/**
 * Gives the key under which the company keeps the file; rejects when it doesn't. A file may be sent twice: only what
 * names its key is a message.
 */
export async function upload(file: PickedFile, companyKey: string): Promise<string> {
  const send = (authorization?: Record<string, string>) =>
    uploadFile(file, {
      address: `${getApiUrl()}file/upload`,
      headers: { ...TAKES_JSON, ...authorization },
      fields: { companyKey },
    }).catch(tellUnanswered);
  const { status, body } = await withTimeout(
    () => askAcrossAbsence(() => sendSigned(send)),
    LONGEST_UPLOAD_MS,
  );
  const key = body.replace(/['"\n]/g, '').trim();
  if (status === 200 && KEY.test(key)) return key;
  Log.warn(`A file got no key, but ${status}`, { logTag: 'Attachments' });
  throw new Error('The file was refused');
}

/** For all that has no status, phones have only words, each its own. */
function tellUnanswered(): never {
  throw new ApiError({ status: -1 });
}

interface StoredAttachment {
  name: string;
  companyKey: string;
  uploadAttachmentKey: string;
}

/**
 * True: the person has the file now. False: they didn't want it, or the app was locked, hid its patients or changed hands
 * meanwhile.
 */
export const download =
  ({ name, companyKey, uploadAttachmentKey }: StoredAttachment): AppThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const wantedBy = getUserAuthInfo(getState())?.idToken;
    const isForAnybody = isPhiBlockedByAuth(getState());
    const query = new URLSearchParams({
      CompanyKey: companyKey,
      UploadedAttachmentKey: uploadAttachmentKey,
    });
    const { status, isTaken } = await sendSigned((authorization) =>
      downloadFile({
        address: `${getApiUrl()}file/download?${query}`,
        headers: { ...TAKES_JSON, ...authorization },
        name,
        maySheetOpen: () =>
          isSameUser(wantedBy, getUserAuthInfo(getState())?.idToken) &&
          !isOverlayHidden(getState()) &&
          (isForAnybody || !isPhiBlockedByAuth(getState())),
      }),
    );
    if (status !== 200) throw new Error(`Answered ${status}`);
    return isTaken;
  };

const TAKES_JSON = { Accept: 'application/json' };
