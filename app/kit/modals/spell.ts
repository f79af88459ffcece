/** A state of the whole app that ends by itself, unless it is ended before. */
export function createSpell(lengthMs: number) {
  const listeners = new Set<() => void>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  function change(next: typeof timer) {
    clearTimeout(timer);
    timer = next;
    for (const listener of [...listeners]) listener();
  }
  const end = () => change(undefined);

  return {
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    isOn: () => timer !== undefined,
    begin: () => change(setTimeout(end, lengthMs)),
    end,
  };
}
