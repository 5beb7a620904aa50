import { useEffect, useState } from 'react'

/**
 * The value, a moment later, so that what is drawn for it never holds up the typing. `useDeferredValue` would do so
 * too, but React may give up such a drawing halfway, and the recycling list then mixes up old and new rows.
 */
export function useFollowingValue(value: string) {
  const [followed, setFollowed] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setFollowed(value))
    return () => clearTimeout(timer)
  }, [value])
  return followed
}
