import { useState } from 'react';
import type { MessageDto, ReadReceiptDto } from '../state';
import { findFirstNewMessage } from './conversationRules';

interface MessagesAnswer {
  currentData?: { items: MessageDto[] };
  fulfilledTimeStamp?: number;
}

/** Found once in each visit: what arrives meanwhile doesn't move it, nor does having read it. */
export function useFirstNewMessage(
  receipts: ReadReceiptDto[],
  { currentData, fulfilledTimeStamp = 0 }: MessagesAnswer,
  userKey: string | undefined,
): number | undefined {
  const [openedAt] = useState(Date.now);
  const [firstReceipts, setFirstReceipts] = useState(receipts);
  if (firstReceipts.length === 0 && receipts.length > 0) setFirstReceipts(receipts);

  const [found, setFound] = useState<{ key?: number }>();
  // What an earlier visit has left lacks what is new.
  const isOfThisVisit = fulfilledTimeStamp >= openedAt;
  if (!found && isOfThisVisit && currentData?.items.length && firstReceipts.length > 0) {
    setFound({ key: findFirstNewMessage(currentData.items, firstReceipts, userKey) });
  }
  return found?.key;
}
