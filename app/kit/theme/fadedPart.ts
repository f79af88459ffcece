/**
 * For a view that is faded with all that lies in it. Android would else read out the whole of it first, and then each
 * part.
 */
export const fadedPart = (isFaded: boolean) =>
  ({ 'aria-disabled': isFaded, importantForAccessibility: 'no' }) as const;
