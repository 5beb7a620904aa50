import { useEffect } from 'react'
import { Toast } from './Toast'

/** For screens whose buttons stand at the lower edge: toasts stay above a bar of that height. None while it is 0. */
export function useKeepToastsOff(barHeight: number) {
  useEffect(() => (barHeight ? Toast.keepOff?.(barHeight) : undefined), [barHeight])
}
