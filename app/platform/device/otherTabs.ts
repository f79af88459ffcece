/** A phone runs the app once. */
export const hasOtherTabs = false;

export function watchOtherTabs(_key: string, _hear: () => void): () => void {
  return () => {};
}

export const inTurnWithTabs = <Result>(_name: string, step: () => Promise<Result>) => step();

export function startOver(): void {}
