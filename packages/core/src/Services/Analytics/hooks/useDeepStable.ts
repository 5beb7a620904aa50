import isEqual from 'fast-deep-equal'
import { useState } from 'react'

/** The same object for as long as its contents are equal, so that effects do not run for nothing. */
export function useDeepStable<Value>(value: Value): Value {
  const [stable, setStable] = useState(value)
  if (isEqual(stable, value)) return stable
  setStable(value)
  return value
}
