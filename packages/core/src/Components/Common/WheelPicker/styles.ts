import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { Platform, StyleSheet } from 'react-native'

// Browsers come to rest on rows by these; phones by `snapToInterval`.
const SNAP: object = Platform.OS === 'web' ? { scrollSnapType: 'y mandatory' } : {}
const SNAP_ROW: object = Platform.OS === 'web' ? { scrollSnapAlign: 'center' } : {}

export const styles = StyleSheet.create({
  wheel: { flex: 1, ...SNAP },
  row: { zIndex: ZIndex.four, ...SNAP_ROW },
  rowContent: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
