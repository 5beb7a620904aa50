import { StyleSheet } from 'react-native'
import { ZIndex } from '../Tokens/ZIndex'

export const styles = StyleSheet.create({
  container: { ...StyleSheet.absoluteFill, zIndex: ZIndex.two, overflow: 'hidden' },
  contentContainer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
})
