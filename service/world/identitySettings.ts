/** What tests and developers change about signing in. */
export type IdentitySettings = {
  accessTokenSeconds: number;
  isRefreshRefused: boolean;
  /** Access tokens carry the number under which they were made; those of an older one have expired. */
  generation: number;
};

export const createIdentitySettings = (): IdentitySettings => ({
  accessTokenSeconds: 60 * 60,
  isRefreshRefused: false,
  generation: 1,
});
