import { highlightSearchQuery } from '@core/Components/Common/BorderedCell/highlightSearchQuery'
import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { PressableOpacity } from '@core/DesignSystem/Buttons/PressableOpacity/PressableOpacity'
import { CardsIcon, DownloadIcon, PreviewIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { TextWithIcon } from '../Common/TextWithIcon'
import { DeckFigures } from './DeckFigures'
import { DeckTile } from './DeckTile'
import { LanguageFigure } from './LanguageFigure'

type Props = {
  deck: LibraryDeck
  searchQuery?: string
  onPress: (deck: LibraryDeck) => void
  onCardPreviewPress: (deck: LibraryDeck) => void
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A deck in any list of the library. It fills its parent. */
export const LibraryDeckCell = memo(function LibraryDeckCell(props: Props) {
  const { deck, searchQuery, onPress, onCardPreviewPress, style, testID = 'library_cell' } = props
  const { cardsCount, downloadsCount } = deck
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
        <View style={styles.head}>
          <View style={styles.title}>
            {!!deck.iconUrl && deck.gradientColors && (
              <DeckTile iconUrl={deck.iconUrl} gradientColors={deck.gradientColors} size={40} />
            )}
            <Text numberOfLines={2} style={styles.name}>
              {highlightSearchQuery(deck.name, searchQuery, styles.highlight)}
            </Text>
          </View>
          <DeckFigures deck={deck} />
        </View>
        <View style={styles.figures}>
          <TextWithIcon
            icon={CardsIcon}
            label={cardsCount}
            spokenName={CoreI18n.t('Library_DeckCell_cards', { cardsCount })}
          />
          {downloadsCount > 0 && (
            <TextWithIcon
              icon={DownloadIcon}
              label={downloadsCount}
              spokenName={CoreI18n.t('Library_DeckCell_downloads', { downloadsCount })}
            />
          )}
          <LanguageFigure language={deck.language} />
        </View>
      </PressableOpacity>
      <IconButton
        accessibilityLabel="card_preview"
        spokenName={`${CoreI18n.t('CardsList_cards_in_deck')}: ${deck.name}`}
        type="outlined"
        size="small"
        icon={PreviewIcon}
        style={styles.preview}
        onPress={() => onCardPreviewPress(deck)}
      />
    </View>
  )
})

export const LIBRARY_CELL_HEIGHT = 148

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    card: {
      // Higher with large text.
      minHeight: LIBRARY_CELL_HEIGHT,
      borderRadius: Radius.L,
      borderWidth: 1,
      borderColor: colors.elements.outline,
      backgroundColor: colors.system.surface,
      overflow: 'hidden',
    },
    touchable: { flexGrow: 1 },
    content: { flexGrow: 1, justifyContent: 'space-between', padding: Spacing.Four },
    hovered: { backgroundColor: colors.system.onSurfaceHovered },
    head: { gap: Spacing.Two },
    title: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Three },
    // Otherwise a long word overflows the cell in browsers.
    name: { ...fonts.heading.h4, flex: 1, minWidth: 0, color: colors.text.primary },
    // Leaves room for the button of the card preview.
    figures: { flexDirection: 'row', gap: Spacing.Three, paddingRight: Spacing.Twelve },
    highlight: { backgroundColor: colors.elements.searchQueryHighlightBg },
    preview: { position: 'absolute', right: Spacing.Three, bottom: Spacing.Three },
  })
