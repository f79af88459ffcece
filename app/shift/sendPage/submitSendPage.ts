import { Api } from 'app/session/server';

interface PagerMessage {
  recipientStaffMemberKey: string;
  fromCompanyKey: string;
  fromName: string;
  callbackNumber: string;
  location: string;
  message: string;
}

/** Fails also when the service answers that it could not page. */
export async function submitSendPage(page: PagerMessage): Promise<void> {
  const body = {
    RecipientStaffMemberKey: page.recipientStaffMemberKey,
    FromCompanyKey: page.fromCompanyKey,
    FromName: page.fromName,
    CallbackNumber: page.callbackNumber,
    Location: page.location,
    Message: page.message,
    IsPager: true,
  };
  const outcome = await Api._postJson<{ IsValid?: boolean }>('sendPage/send', body, {
    expects: ['IsValid'],
  });
  if (outcome?.IsValid !== true) throw outcome;
}
