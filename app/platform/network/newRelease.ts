/** Phones have every file of the app at hand until they get a new one. */
export function watchForNewRelease(_tell: () => void): void {}

export function loadAnew(): void {}
