import { StyleSheet } from 'react-native'
import { NO_OUTLINE } from '../Tokens/outlines'
import { ZIndex } from '../Tokens/ZIndex'

export const styles = StyleSheet.create({
  container: { ...StyleSheet.absoluteFill, zIndex: ZIndex.two, overflow: 'hidden' },
  away: { display: 'none' },
  contentContainer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    ...NO_OUTLINE,
  },
})
