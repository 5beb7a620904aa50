import { useState } from 'react'

/** The value of the first render, kept for good. */
export function useInitialValue<Value>(value: Value | (() => Value)) {
  const [initialValue] = useState(value)
  return initialValue
}
