import { useEffect } from 'react'
import { Toast } from './Toast'

/** For screens with buttons at the lower edge: keeps toasts above a bar of that height. 0 means no bar. */
export function useKeepToastsOff(barHeight: number) {
  useEffect(() => (barHeight ? Toast.keepOff?.(barHeight) : undefined), [barHeight])
}
