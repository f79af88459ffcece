/** Phones tell every change of the network by themselves. */
export function watchBrowser(_onChange: () => void): void {}
