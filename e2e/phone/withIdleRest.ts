/** What only a phone can do and no step waits for: each field and each answer is one more of the same. */
export const idle: object = new Proxy(function idle() {}, {
  get: (target, key) => {
    if (key === Symbol.toPrimitive) return () => 1
    if (key === Symbol.iterator) return () => [].values()
    // A promise would wait for it for ever, and JSON has no end.
    if (key === 'then' || key === 'toJSON') return undefined
    return key === 'prototype' ? target.prototype : idle
  },
  apply: () => idle,
  construct: () => idle,
})

/**
 * The named answers, and idle ones for all the rest. Like whatever belongs to a phone it claims to have every field, by
 * which the code of animations knows what it can't copy.
 */
export const withIdleRest = <T extends object>(answers: T): T =>
  new Proxy(answers, {
    get: (target, key) => {
      if (key in target) return Reflect.get(target, key)
      return key === 'then' || typeof key === 'symbol' ? undefined : idle
    },
    has: () => true,
  })
