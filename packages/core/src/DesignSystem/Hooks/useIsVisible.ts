import { useCallback, useMemo, useState } from 'react'

type Controls = { show: () => void; hide: () => void; toggle: () => void }

/** The visibility of something that opens and closes. Only `show` and `hide` call the callbacks. */
export function useIsVisible(
  initialValue = false,
  onShow?: () => void,
  onHide?: () => void,
): [isVisible: boolean, controls: Controls] {
  const [isVisible, setIsVisible] = useState(initialValue)

  const show = useCallback(() => {
    setIsVisible(true)
    onShow?.()
  }, [onShow])
  const hide = useCallback(() => {
    setIsVisible(false)
    onHide?.()
  }, [onHide])
  const toggle = useCallback(() => setIsVisible(isShown => !isShown), [])

  const controls = useMemo(() => ({ show, hide, toggle }), [show, hide, toggle])
  return [isVisible, controls]
}
