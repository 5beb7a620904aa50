import { useCallback, useState } from 'react'

/** A flag with a function that inverts it. The function ignores its arguments, so it can be a press handler. */
export function useToggle(initialValue = false): [value: boolean, toggle: () => void] {
  const [value, setValue] = useState(initialValue)
  const toggle = useCallback(() => setValue(isOn => !isOn), [])
  return [value, toggle]
}
