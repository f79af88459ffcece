/** The password of every test account. */
export const PASSWORD = 'dozara';

/** Who can sign in, and what each is good for. */
export const accountUses: Record<string, string> = {
  'maya.brooks@example.org': 'nurse in two companies: the usual start',
};
