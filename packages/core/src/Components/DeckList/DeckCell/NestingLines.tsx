import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { StyleSheet, View } from 'react-native'
import { HOME_BASE_CELL_PADDING_HORIZONTAL, LEFT_BUTTON_WIDTH } from '../BaseHomeCell/createStyles'

/** A nested row starts below the title of its parent. */
export const NESTING_STEP = 32

/** The share of the list's width that indents may take before they shrink. */
const MAX_SHARE_OF_WIDTH = 0.3

/** The indent of each level. It shrinks in deep trees, so that the deepest deck has room for its name. */
export const getNestingStep = (deepestLevel: number, width: number): number =>
  Math.min(NESTING_STEP, Math.floor((width * MAX_SHARE_OF_WIDTH) / Math.max(deepestLevel, 1)))

/** Indents a nested deck, with a line down from the button of each deck above it. */
export function NestingLines({ level, step }: { level: number; step: number }) {
  const styles = useStyles(createStyles)
  return (
    <View style={[styles.container, { width: level * step }]}>
      {Array.from({ length: level }, (_, above) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a line is its level
        <View key={above} style={[styles.line, { left: above * step + FIRST_LINE }]} />
      ))}
    </View>
  )
}

const FIRST_LINE = HOME_BASE_CELL_PADDING_HORIZONTAL + LEFT_BUTTON_WIDTH / 2

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    container: { alignSelf: 'stretch' },
    line: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: colors.elements.outline },
  })
