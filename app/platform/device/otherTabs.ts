/** A phone runs the app once. */
export const hasOtherTabs = false;

export function watchOtherTabs(_key: string, _hear: () => void): () => void {
  return () => {};
}

export const inTurnWithTabs = <Result>(
  _name: string,
  step: () => Promise<Result>,
  _finish?: () => Promise<void>,
) => step();

export function startOver(): void {}
