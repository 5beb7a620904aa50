import { useCallback, useState } from 'react'

/** A flag and a function that inverts it, whatever it is called with: it can be a press handler. */
export function useToggle(): [value: boolean, toggle: () => void] {
  const [value, setValue] = useState(false)
  const toggle = useCallback(() => setValue(isOn => !isOn), [])
  return [value, toggle]
}
