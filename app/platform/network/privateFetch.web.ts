/** For what nobody may read later on: browsers would keep the answers on the disk, in clear text. */
export const privateFetch: typeof fetch = (input, init) =>
  fetch(input, { ...init, cache: 'no-store' });
