import type { ActionSheetOptions } from '@core/Platform/NativeActionSheet/types'
import { useCallback } from 'react'
import { ActionSheet, type OnSelect } from './ActionSheet'

/** `setIsVisible` tells the screen whether the sheet is open. */
export function useActionSheet(setIsVisible?: (isVisible: boolean) => void) {
  const showActionSheetWithOptions = useCallback(
    (options: ActionSheetOptions, onSelect: OnSelect) => {
      setIsVisible?.(true)
      ActionSheet.show(options, index => {
        setIsVisible?.(false)
        onSelect(index)
      })
    },
    [setIsVisible],
  )
  return { showActionSheetWithOptions }
}
