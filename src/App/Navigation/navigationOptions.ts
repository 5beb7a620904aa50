import type { StackNavigationOptions } from '@react-navigation/stack'
import type { EdgeInsets } from 'react-native-safe-area-context'

export const EDGE_INSETS_ZERO: EdgeInsets = { top: 0, left: 0, bottom: 0, right: 0 }

/** An empty text would become an empty heading for screen readers. */
export const NO_TITLE = () => null

export const NO_HEADER_SHADOW_AND_TITLE_SCREEN_OPTIONS: StackNavigationOptions = {
  headerShadowVisible: false,
  headerTitle: NO_TITLE,
}
