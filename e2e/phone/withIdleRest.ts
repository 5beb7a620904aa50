/** Stands for everything on a phone that no step waits for: each of its fields and answers is the same object again. */
export const idle: object = new Proxy(function idle() {}, {
  get: (target, key) => {
    if (key === Symbol.toPrimitive) return () => 1
    if (key === Symbol.iterator) return () => [].values()
    // With these, a promise would wait for it for ever, and JSON would not end.
    if (key === 'then' || key === 'toJSON') return undefined
    return key === 'prototype' ? target.prototype : idle
  },
  apply: () => idle,
  construct: () => idle,
})

/**
 * The named answers, and idle ones for all others. Like a phone's own objects, the result claims to have every field,
 * which tells the library for animations not to copy it.
 */
export const withIdleRest = <T extends object>(answers: T): T =>
  new Proxy(answers, {
    get: (target, key) => {
      if (key in target) return Reflect.get(target, key)
      return key === 'then' || typeof key === 'symbol' ? undefined : idle
    },
    has: () => true,
  })
