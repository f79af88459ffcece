export type Methods = Record<string, unknown>;

/** A native module that answers what `methods` say, and nothing to all other calls. */
export function stub(methods: object): object {
  return new Proxy(methods, {
    get(target, name) {
      if (name in target || typeof name === 'symbol') return Reflect.get(target, name);
      // Without a `then`, nobody takes the module for a promise.
      if (name === 'then' || name === 'toJSON' || name === 'prototype') return undefined;
      return answerNothing;
    },
  });
}

/** Packages also extend classes of their modules. */
function answerNothing() {
  return new.target ? undefined : Promise.resolve();
}
