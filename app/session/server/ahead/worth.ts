/** Older answers are worth nothing: it is asked anew. */
export const KEPT_MS = 10_000;
/** As for any call. What takes longer came while the phone slept, and nobody knows how old it is. */
const LONGEST_MS = 60_000;

/**
 * For what is asked ahead of whoever will need it. The returned function tells whether it's still worth taking: while it
 * is on its way, and for ten seconds from the answer on. A busy service is never asked again for what it is about to send.
 */
export function watchWorth(answer: Promise<unknown>, forget: () => void): () => boolean {
  const askedAt = Date.now();
  let answeredAt: number | undefined;
  function keepForAWhile() {
    answeredAt = Date.now();
    setTimeout(forget, KEPT_MS);
  }
  answer.then(keepForAWhile, keepForAWhile);
  setTimeout(forget, LONGEST_MS);

  // No timer runs while the phone sleeps.
  return () => {
    const now = Date.now();
    return (answeredAt ?? now) - askedAt < LONGEST_MS && now - (answeredAt ?? now) < KEPT_MS;
  };
}
