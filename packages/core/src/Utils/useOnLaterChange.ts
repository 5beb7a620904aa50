import { useEffect, useRef } from 'react'

/** Calls back with the new and the former value whenever it changes, but not for the first one. */
export function useOnLaterChange<Value>(value: Value, callback: (value: Value, former: Value) => void) {
  const latest = useRef(value)
  // After each render, so that it is always the latest callback.
  useEffect(() => {
    const former = latest.current
    latest.current = value
    if (former !== value) callback(value, former)
  })
}
