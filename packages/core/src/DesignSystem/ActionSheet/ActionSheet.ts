import { NativeActionSheet } from '@core/Platform/NativeActionSheet'
import type { ActionSheetOptions } from '@core/Platform/NativeActionSheet/types'

/** Gets undefined when the sheet was dismissed. */
export type OnSelect = (index?: number) => void
type Present = (options: ActionSheetOptions, onSelect: OnSelect) => void

let present: Present | undefined

/** Shows a list of choices at the lower edge of the screen. Can be called from anywhere. */
export const ActionSheet = {
  show(options: ActionSheetOptions, onSelect: OnSelect) {
    if (!NativeActionSheet.show(options, onSelect)) present?.(options, onSelect)
  },
}

/** For the provider only: shows the sheets where the system has none. Returns the function that disconnects it. */
export function connectActionSheet(connected: Present): () => void {
  present = connected
  return () => {
    if (present === connected) present = undefined
  }
}
