import { ArrowButton } from '@core/DesignSystem/Buttons/ArrowButton/ArrowButton'
import { SquareCellButton } from '@core/DesignSystem/Buttons/SquareCellButton/SquareCellButton'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'
import { getPages } from './getPages'

type Props = { currentPage: number; totalCount: number; onPagePress: (page: number) => void }

/** The page buttons of a long list. Hidden for a single page. */
export function Pagination({ currentPage, totalCount, onPagePress }: Props) {
  const styles = useStyles(createStyles)
  if (totalCount <= 1) return null
  return (
    <View style={styles.row} role="navigation">
      <ArrowButton
        arrowDirection="left"
        size="small"
        isDisabled={currentPage <= 1}
        onPress={() => onPagePress(currentPage - 1)}
      />
      {getPages(currentPage, totalCount).map((item, index) =>
        item === 'gap' ? (
          <Text key={index < 2 ? 'left' : 'right'} style={styles.gap}>
            …
          </Text>
        ) : (
          <SquareCellButton
            key={item.page}
            value={item.page}
            isSelected={item.page === currentPage}
            isDisabled={item.isDisabled}
            onPress={() => onPagePress(item.page)}
          />
        ),
      )}
      <ArrowButton
        arrowDirection="right"
        size="small"
        isDisabled={currentPage >= totalCount}
        onPress={() => onPagePress(currentPage + 1)}
      />
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
      columnGap: Spacing.One,
      rowGap: Spacing.Two,
      paddingVertical: Spacing.Four,
    },
    gap: { ...fonts.heading.h4, width: Spacing.Ten, textAlign: 'center', color: colors.text.primary },
  })
