import type { Ref } from 'react'
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native'

/** What a row of the recycling list stands in. */
export function ListRow({ onLayout, ...props }: ViewProps & { ref?: Ref<View> }) {
  const measure = (event: LayoutChangeEvent) => {
    try {
      onLayout?.(event)
    } catch {
      // A browser measures a moment late, and the list throws when a row has been taken out meanwhile.
    }
  }
  return <View {...props} onLayout={measure} />
}
