import { useCallback, useState } from 'react'

/** A flag and a function that inverts it, whatever it is called with: it can be a press handler. */
export function useToggle(initialValue = false): [value: boolean, toggle: () => void] {
  const [value, setValue] = useState(initialValue)
  const toggle = useCallback(() => setValue(isOn => !isOn), [])
  return [value, toggle]
}
