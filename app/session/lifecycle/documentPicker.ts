let openPickers = 0;

/**
 * On Android the picker is another app: going there and back isn't an absence, and the PIN isn't asked
 * for again. A picker that is left open doesn't keep the app unlocked, though.
 */
export async function whileDocumentPickerIsOpen<Document>(
  pick: () => Promise<Document>,
): Promise<Document> {
  openPickers += 1;
  try {
    return await pick();
  } finally {
    openPickers -= 1;
  }
}

export const isDocumentPickerOpen = () => openPickers > 0;
