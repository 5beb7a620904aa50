import { highlightSearchQuery } from '@core/Components/Common/BorderedCell/highlightSearchQuery'
import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { PressableOpacity } from '@core/DesignSystem/Buttons/PressableOpacity/PressableOpacity'
import { PreviewIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { DeckFigures } from './DeckFigures'
import { DeckTile } from './DeckTile'

type Props = {
  deck: LibraryDeck
  searchQuery?: string
  onPress: (deck: LibraryDeck) => void
  onCardPreviewPress: (deck: LibraryDeck) => void
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A deck wherever the library lists it. It fills its place. */
export const LibraryDeckCell = memo(function LibraryDeckCell(props: Props) {
  const { deck, searchQuery, onPress, onCardPreviewPress, style, testID = 'library_cell' } = props
  const styles = useStyles(createStyles)
  return (
    <View style={[styles.card, style]}>
      <PressableOpacity
        testID={testID}
        style={styles.touchable}
        contentStyle={styles.content}
        hoveredStyle={styles.hovered}
        onPress={() => onPress(deck)}
      >
        <View style={styles.title}>
          <DeckTile iconUrl={deck.iconUrl} gradientColors={deck.gradientColors} size={44} />
          <Text numberOfLines={2} style={styles.name}>
            {highlightSearchQuery(deck.name, searchQuery, styles.highlight)}
          </Text>
        </View>
        <View style={styles.figures}>
          <DeckFigures deck={deck} />
        </View>
      </PressableOpacity>
      <IconButton
        accessibilityLabel="card_preview"
        spokenName={CoreI18n.t('CardsList_cards_in_deck')}
        type="outlined"
        size="small"
        icon={PreviewIcon}
        style={styles.preview}
        onPress={() => onCardPreviewPress(deck)}
      />
    </View>
  )
})

export const LIBRARY_CELL_WIDTH = 280
const CELL_HEIGHT = 132

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    card: {
      height: CELL_HEIGHT,
      borderRadius: Radius.L,
      borderWidth: 1,
      borderColor: colors.elements.outline,
      backgroundColor: colors.system.surface,
      overflow: 'hidden',
    },
    touchable: { flex: 1 },
    content: { flex: 1, justifyContent: 'space-between', padding: Spacing.Four },
    hovered: { backgroundColor: colors.system.onSurfaceHovered },
    title: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Three },
    name: { ...fonts.heading.h4, flex: 1, color: colors.text.primary },
    highlight: { backgroundColor: colors.elements.searchQueryHighlightBg },
    figures: { paddingEnd: Spacing.Eleven },
    preview: { position: 'absolute', right: Spacing.Three, bottom: Spacing.Three },
  })
