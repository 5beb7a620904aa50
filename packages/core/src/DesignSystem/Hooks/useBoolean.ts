import { useCallback, useState } from 'react'

/** A flag with stable functions to set and to clear it. */
export function useBoolean(
  initialValue = false,
): [value: boolean, setTrue: () => void, setFalse: () => void] {
  const [value, setValue] = useState(initialValue)
  const setTrue = useCallback(() => setValue(true), [])
  const setFalse = useCallback(() => setValue(false), [])
  return [value, setTrue, setFalse]
}
