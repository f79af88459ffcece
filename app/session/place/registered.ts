/** What the navigators of the app say of themselves, where they are put together. */
// biome-ignore lint/suspicious/noEmptyInterface: they fill it.
export interface Registered {}

/** What each screen may be opened with: it says so beside the type of its parameters. Others take none. */
// biome-ignore lint/suspicious/noEmptyInterface: the screens fill it.
export interface RouteParams {}
