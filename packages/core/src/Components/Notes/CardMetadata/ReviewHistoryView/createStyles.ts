import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import type { ReviewHistoryCellType } from './reviewHistoryCellType'

const CELL_HEIGHT = 55
const CELL_PADDING = Spacing.Two
const DOT_SIZE = 12
const LINE_WIDTH = 2
const ARROW_SIZE = 14
/** How far the arrow is above the lower end of the first row's line. */
const ARROW_OFFSET = 12

/** The rows together draw one line, from the oldest review to an arrow below the newest. */
function getLinePlace(type: ReviewHistoryCellType) {
  switch (type) {
    case 'head':
      return { bottom: 0, height: CELL_PADDING + ARROW_OFFSET + 1 }
    case 'tail':
      return { top: 0, height: CELL_HEIGHT / 2 + CELL_PADDING }
    default:
      return { top: 0, bottom: 0 }
  }
}

export const createCellStyles =
  (type: ReviewHistoryCellType) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: Spacing.Two,
        paddingHorizontal: Spacing.Four,
        paddingTop: type === 'middle' || type === 'tail' ? CELL_PADDING : 0,
        paddingBottom: type === 'middle' || type === 'head' ? CELL_PADDING : 0,
      },
      line: {
        position: 'absolute',
        left: Spacing.Four + (DOT_SIZE - LINE_WIDTH) / 2,
        width: LINE_WIDTH,
        backgroundColor: colors.system.onSurfaceDisabled,
        ...getLinePlace(type),
      },
      arrow: { position: 'absolute', bottom: ARROW_OFFSET, left: (LINE_WIDTH - ARROW_SIZE) / 2 },
      dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: Radius.Full },
      answer: {
        width: 103,
        height: CELL_HEIGHT,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: Radius.M,
      },
      answerTitle: fonts.paragraph.medium,
      interval: fonts.caption.small,
      details: { flex: 1 },
      duration: { ...fonts.paragraph.small, color: colors.text.primary },
      time: { ...fonts.paragraph.small, color: colors.text.secondary },
    })

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    content: { paddingTop: Spacing.Four, paddingBottom: Spacing.Four },
    statistics: { paddingHorizontal: Spacing.Four },
    title: {
      ...fonts.caption.medium,
      color: colors.text.secondary,
      marginTop: Spacing.Four,
      marginBottom: Spacing.Two,
    },
  })
