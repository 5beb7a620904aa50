import isEqual from 'fast-deep-equal/react'
import { useRef } from 'react'

/** The same object while its value is equal, so that literals can be dependencies. */
export function useStableValue<T>(value: T): T {
  const held = useRef(value)
  if (!isEqual(held.current, value)) held.current = value
  return held.current
}
