import { IS_WEB } from '@core/Platform/Flags'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

/**
 * For a scroll view: leaves as much room below a control that the Tab key reaches as there is below the content. It
 * would stay under buttons that float over the list.
 */
export const leaveRoomBelowFocus = (contentStyle: StyleProp<ViewStyle>): object =>
  IS_WEB ? { scrollPaddingBottom: StyleSheet.flatten(contentStyle)?.paddingBottom } : {}
