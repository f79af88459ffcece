/** In a browser a screen reader follows the keys, and `FocusKeeper` leads those. */
export function rememberOpener(_pressed: unknown): void {}
export function forgetOpener(): void {}
export function useWayBack(_isOpen: boolean): void {}
export function useFirstStop(_isOpen: boolean): undefined {}
