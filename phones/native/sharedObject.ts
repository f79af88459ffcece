type Listener = (...details: unknown[]) => void;

/** What Expo's native modules and their objects are made of. */
export class SharedObject {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const ours = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, ours.add(listener));
    return { remove: () => ours.delete(listener) };
  }
  removeListener(event: string, listener: Listener) {
    this.listeners.get(event)?.delete(listener);
  }
  removeAllListeners(event: string) {
    this.listeners.delete(event);
  }
  emit(event: string, ...details: unknown[]) {
    for (const listener of this.listeners.get(event) ?? []) listener(...details);
  }
  listenerCount(event: string) {
    return this.listeners.get(event)?.size ?? 0;
  }
  release() {}
}
