const { apply, getOwnPropertyDescriptor } = Reflect

/** Reads a property by the browser's own getter: the card's scripts run later and may replace it. */
export function keepGetter<Owner extends object, Key extends keyof Owner & string>(
  prototype: Owner,
  key: Key,
): (owner: Owner) => Owner[Key] {
  const getter = getOwnPropertyDescriptor(prototype, key)?.get
  if (!getter) throw new Error(`${key} has no getter`)
  return owner => apply(getter, owner, [])
}

/** Calls a method of the browser as it was before the scripts of the card ran. */
export function keepMethod<Owner, Args extends unknown[], Result>(
  method: (this: Owner, ...args: Args) => Result,
) {
  return (owner: Owner, ...args: Args): Result => apply(method, owner, args)
}
