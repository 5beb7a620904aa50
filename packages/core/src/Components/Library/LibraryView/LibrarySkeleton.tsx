import { Skeleton } from '@core/Components/Common/Skeleton/Skeleton'
import { type StyleContext, useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'
import { createColumnStyle } from '../Common/createColumnStyle'
import { getLibraryCellWidth } from '../Common/getLibraryCellWidth'
import { LIBRARY_CELL_HEIGHT } from '../DeckCells/LibraryDeckCell'

const SECTIONS = ['first', 'second', 'third', 'fourth', 'fifth']
const CELLS = ['left', 'middle', 'right', 'last']

/** A placeholder in the shape of the library's sections. */
export function LibrarySkeleton() {
  const styles = useStyles(createStyles)
  const context = useStyleContext()
  const cellWidth = getLibraryCellWidth(context)
  const visibleCells = CELLS.slice(0, Math.ceil(context.width / cellWidth))
  return SECTIONS.map(section => (
    <View key={section} style={styles.section}>
      <Skeleton width={206} height={24} />
      <View style={styles.cells}>
        {visibleCells.map(cell => (
          <Skeleton key={cell} width={cellWidth} height={LIBRARY_CELL_HEIGHT} radius={Radius.L} />
        ))}
      </View>
    </View>
  ))
}

const createStyles = (context: StyleContext) =>
  StyleSheet.create({
    section: { ...createColumnStyle(context), gap: Spacing.Four, marginBottom: Spacing.Eight },
    cells: { flexDirection: 'row', gap: Spacing.Two, overflow: 'hidden' },
  })
