import { useEffect } from 'react'
import { Toast } from './Toast'

/** For screens whose buttons stand at the lower edge: toasts stay above a bar of that height. */
export function useKeepToastsOff(barHeight: number) {
  useEffect(() => Toast.keepOff?.(barHeight), [barHeight])
}
