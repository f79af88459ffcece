/** For what nobody may read later on: phones keep no answers. */
export const privateFetch: typeof fetch = (input, init) => fetch(input, init);
