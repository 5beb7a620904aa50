import { useState } from 'react'

/** The value at the first render. */
export function useInitialValue<Value>(value: Value | (() => Value)) {
  const [initialValue] = useState(value)
  return initialValue
}
