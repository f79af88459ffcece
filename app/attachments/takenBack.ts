const takenBack = new Set<string>();

/** For an upload that the person no longer waits for. Nobody is told then how it ends. */
export const takeBack = (id: string) => void takenBack.add(id);
export const isTakenBack = (id: string) => takenBack.has(id);
