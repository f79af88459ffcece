export type Publication = 'published' | 'mixed' | 'unpublished';

/** Of several assignments together. */
export function publicationOf(assignments: readonly { isPublished?: boolean }[]): Publication {
  const count = assignments.filter(({ isPublished }) => isPublished).length;
  if (count === assignments.length) return 'published';
  return count ? 'mixed' : 'unpublished';
}
