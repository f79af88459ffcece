/** What the navigators of the app say of themselves, where they are put together. */
// biome-ignore lint/suspicious/noEmptyInterface: they fill it.
export interface Registered {}

/**
 * What each screen reads of what it is opened with. It adds that beside the type of its parameters; a
 * screen that isn't in here takes none.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the screens fill it.
export interface RouteParams {}
