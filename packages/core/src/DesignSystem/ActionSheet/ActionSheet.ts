import { NativeActionSheet } from '@core/Platform/NativeActionSheet'
import type { ActionSheetOptions } from '@core/Platform/NativeActionSheet/types'

/** Receives nothing when the sheet was dismissed. */
export type OnSelect = (index?: number) => void
type Present = (options: ActionSheetOptions, onSelect: OnSelect) => void

let present: Present | undefined

/** A list of choices from the bottom of the screen, for any code. */
export const ActionSheet = {
  show(options: ActionSheetOptions, onSelect: OnSelect) {
    if (!NativeActionSheet.show(options, onSelect)) present?.(options, onSelect)
  },
}

/** For the provider alone: draws the sheets where the system has none. Returns how to let go. */
export function connectActionSheet(connected: Present): () => void {
  present = connected
  return () => {
    if (present === connected) present = undefined
  }
}
