import { AlertLevel, CommonDismissibleAlert } from 'app/kit';

/** People who are named one by one: groups and tags don't count. */
export const MaxRecipients = { MaxRecipients: 500 } as const;

/** The advice is for whoever can still choose other recipients. */
export function MessageRecipientsExceededWarning(hasAdvice: boolean): void {
  const { MaxRecipients: most } = MaxRecipients;
  const advice = `Please reduce the number of recipients to ${most} or fewer and retry sending your message.`;
  CommonDismissibleAlert.showAlert(
    'Unable to Send Message',
    `Your message cannot be sent because it exceeds the maximum of ${most} recipients. ${hasAdvice ? advice : ''}`,
    AlertLevel.Danger,
    undefined,
    null,
  );
}
