import type { Ref } from 'react'
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native'

/** The container of a row in the recycling list. */
export function ListRow({ onLayout, ...props }: ViewProps & { ref?: Ref<View> }) {
  const measure = (event: LayoutChangeEvent) => {
    try {
      onLayout?.(event)
    } catch {
      // Browsers measure late, and the list throws when the row was removed meanwhile.
    }
  }
  return <View {...props} onLayout={measure} />
}
