import { ArrowIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { View } from 'react-native'
import { createCellStyles } from './createStyles'
import type { ReviewHistoryCellType } from './reviewHistoryCellType'

/** A row's part of the line that leads to the newest review. */
export function DirectionalLine({ type }: { type: Exclude<ReviewHistoryCellType, 'single'> }) {
  const styles = useStylesArgs(createCellStyles, [type])
  return (
    <View style={styles.line}>
      {type === 'head' && (
        <ArrowIcon direction="up" size={14} colorToken="system.onSurfaceDisabled" style={styles.arrow} />
      )}
    </View>
  )
}
