import { StarsRating } from '@core/Components/Common/StarsRating/StarsRating'
import { AvatarView } from '@core/Components/Profile/AvatarView/AvatarView'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { CardsIcon, DownloadIcon, EmbedIcon, ShareIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { formatNumber } from '@core/Localisation/formatNumber'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import type { SharedDeck } from '@core/Models/SharedDeck'
import { IS_WEB } from '@core/Platform/Flags'
import { useCopyShareDeckLink } from '@core/Store/DeckSharing/hooks/useCopyShareDeckLink'
import { checkIsLibraryDeck } from '@core/Store/Decks/Rules/checkIsLibraryDeck'
import { StyleSheet, View } from 'react-native'
import { TextWithIcon } from '../Common/TextWithIcon'
import { DeckTile } from '../DeckCells/DeckTile'
import { LanguageFigure } from '../DeckCells/LanguageFigure'
import { StudiersFigure } from '../DeckCells/StudiersFigure'

type Props = {
  deck: LibraryDeck | SharedDeck
  onRequestOpenAuthorProfile?: () => void
  onWebEmbedPress?: () => void
}

/** The deck's name, author and rating. */
export function DeckPreviewHeader({ deck, onRequestOpenAuthorProfile, onWebEmbedPress }: Props) {
  const { author, cardsCount, name, sharingLink } = deck
  const libraryDeck = checkIsLibraryDeck(deck) ? deck : undefined
  const styles = useStyles(createStyles)
  const share = useCopyShareDeckLink()
  return (
    <View style={styles.header}>
      {libraryDeck && (
        <DeckTile iconUrl={libraryDeck.iconUrl} gradientColors={libraryDeck.gradientColors} size={72} />
      )}
      <View style={styles.texts}>
        <View style={styles.row}>
          <Text role="heading" aria-level={1} style={styles.name}>
            {name}
          </Text>
          {onWebEmbedPress && (
            <TouchableIcon
              accessibilityLabel="embed_deck_button"
              spokenName={CoreI18n.t('EmbedDeck_title')}
              icon={EmbedIcon}
              onPress={onWebEmbedPress}
            />
          )}
          {IS_WEB && (
            <TouchableIcon
              accessibilityLabel="share_deck_button"
              spokenName={CoreI18n.t('Common_Share')}
              icon={ShareIcon}
              onPress={() => share(sharingLink)}
            />
          )}
        </View>
        <View style={styles.row}>
          <Text style={styles.caption}>{CoreI18n.t(libraryDeck ? 'LibraryDeck_shared_by' : 'OwnedBy')}</Text>
          <TouchableOpacity
            accessibilityLabel="deck_author"
            isDisabled={!onRequestOpenAuthorProfile}
            style={styles.author}
            onPress={onRequestOpenAuthorProfile}
          >
            <View aria-hidden>
              <AvatarView {...author} size="tiny" />
            </View>
            <Text numberOfLines={1} style={[styles.authorName, onRequestOpenAuthorProfile && styles.link]}>
              {author.name}
            </Text>
          </TouchableOpacity>
        </View>
        <View style={styles.figures}>
          {!!libraryDeck?.rating.count && (
            <View style={styles.rating}>
              <StarsRating value={libraryDeck.rating.average} size={16} />
              <Text style={styles.figure}>{formatNumber(libraryDeck.rating.average)}</Text>
              <Text style={styles.caption}>{`(${libraryDeck.rating.count})`}</Text>
            </View>
          )}
          {libraryDeck && <StudiersFigure deck={libraryDeck} />}
          <TextWithIcon icon={CardsIcon} label={CoreI18n.t('Library_DeckCell_cards', { cardsCount })} />
          {!!libraryDeck?.downloadsCount && (
            <TextWithIcon
              icon={DownloadIcon}
              label={CoreI18n.t('Library_DeckCell_downloads', { downloadsCount: libraryDeck.downloadsCount })}
            />
          )}
          <LanguageFigure language={libraryDeck?.language} />
        </View>
      </View>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    header: { flexDirection: 'row', gap: Spacing.Four },
    texts: { flex: 1, gap: Spacing.Two },
    row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    // Otherwise a long word overflows the page in browsers.
    name: { ...fonts.heading.h2, flex: 1, minWidth: 0, color: colors.text.primary },
    caption: { ...fonts.paragraph.small, color: colors.text.secondary, flexShrink: 0 },
    author: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One, flexShrink: 1 },
    authorName: { ...fonts.button.small, color: colors.text.primary, flexShrink: 1 },
    link: { textDecorationLine: 'underline' },
    figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.Four, rowGap: Spacing.One },
    rating: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
    figure: { ...fonts.paragraph.small, color: colors.text.primary },
  })
