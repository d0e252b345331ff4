/** The events of a fake plug-in: `send` tells them to whoever listens at that moment. */
export function pluginEvents() {
  const listeners = new Map<string, Set<(event: unknown) => void>>();
  const of = (name: string) => listeners.get(name) ?? new Set();
  return {
    addListener: async (name: string, listener: (event: never) => void) => {
      const known = listener as (event: unknown) => void;
      listeners.set(name, of(name).add(known));
      return { remove: async () => void of(name).delete(known) };
    },
    removeAllListeners: async () => listeners.clear(),
    send: (name: string, event?: unknown) => of(name).forEach((listener) => listener(event)),
  };
}
