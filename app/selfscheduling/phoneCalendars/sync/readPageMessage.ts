type PageMessage = { type: 'copy'; text: string } | { type: 'canGoBack'; canGoBack: boolean };

/** Undefined for whatever else a page may post. */
export function readPageMessage(posted: string): PageMessage | undefined {
  try {
    const message = JSON.parse(posted) as Partial<Record<string, unknown>> | null;
    const { type, text, canGoBack } = message ?? {};
    if (type === 'copy' && typeof text === 'string') return { type, text };
    if (type === 'canGoBack' && typeof canGoBack === 'boolean') return { type, canGoBack };
  } catch {
    // Not ours to understand.
  }
  return undefined;
}
