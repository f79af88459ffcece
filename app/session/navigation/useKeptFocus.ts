/** Phones see to it by themselves that a screen reader goes on where it was. */
export function useKeptFocus(_pageKey: string): void {}
