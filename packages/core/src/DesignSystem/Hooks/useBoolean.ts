import { useCallback, useState } from 'react'

/** A flag with two functions, one to set it and one to clear it, that stay the same. */
export function useBoolean(
  initialValue = false,
): [value: boolean, setTrue: () => void, setFalse: () => void] {
  const [value, setValue] = useState(initialValue)
  const setTrue = useCallback(() => setValue(true), [])
  const setFalse = useCallback(() => setValue(false), [])
  return [value, setTrue, setFalse]
}
