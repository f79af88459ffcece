/** What the navigators of the app say of themselves, where they are put together. */
// biome-ignore lint/suspicious/noEmptyInterface: they fill it.
export interface Registered {}
