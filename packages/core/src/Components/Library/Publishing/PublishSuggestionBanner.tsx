import { GradientBanner } from '@core/Components/Common/GradientBanner/GradientBanner'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { LibraryIcon } from '@core/DesignSystem/Icons/Glyphs'
import { SlideIn } from '@core/DesignSystem/SlideIn/SlideIn'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { checkIsDeckPublishEnabled } from '@core/Store/Decks/Rules/getLearnDeckType'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

const KEY = SyncStorageKey.DisabledPublishSuggestionBannerIds

/** Only for the user's own decks with enough cards, until the user has answered once. */
const checkIsSuggested = (deck: Deck) =>
  RemoteConfig.getBoolean('isDeckPublishSuggestionBannerEnabled') &&
  checkIsDeckPublishEnabled(deck) &&
  deck.isRootDeck &&
  deck.totalCardsCount >= RemoteConfig.getNumber('deckPublishMinCardsCount') &&
  !deck.publicDeck &&
  !SyncStorage.getRecordBool(KEY, deck.id)

type Props = { deck: Deck; onRequestPublishDeck: () => void }

export function PublishSuggestionBanner({ deck, onRequestPublishDeck }: Props) {
  const styles = useStyles(createStyles)
  // Decided once, so that the page does not move while the user reads it.
  const [isVisible, setIsVisible] = useState(() => checkIsSuggested(deck))

  const close = () => {
    SyncStorage.setRecordBool(KEY, deck.id, true)
    setIsVisible(false)
  }
  return (
    <SlideIn isVisible={isVisible} direction="vertical" containerStyle={styles.place}>
      <GradientBanner style={styles.banner}>
        <View style={[styles.content, styles.row]}>
          <LibraryIcon colorToken="system.onSurface" />
          <Text style={styles.title}>{CoreI18n.t('Deck_Publishing_SuggestionBanner_title')}</Text>
        </View>
        <Button
          accessibilityLabel="publish_suggestion_banner_publish_button"
          title={CoreI18n.t('Deck_Publishing_SuggestionBanner_LearnMore_button')}
          type="outlined"
          size="small"
          shape="rounded"
          style={styles.content}
          onPress={() => {
            onRequestPublishDeck()
            close()
          }}
        />
        <TouchableIcon
          accessibilityLabel="publish_suggestion_banner_close_button"
          spokenName={CoreI18n.t('Common_Close')}
          icon={<CloseIcon size={16} />}
          hitSlop={10}
          style={styles.close}
          onPress={close}
        />
      </GradientBanner>
    </SlideIn>
  )
}

const createStyles = ({ colors, fonts, isPhone }: StyleContext) =>
  StyleSheet.create({
    // The banner includes the space above it, so that the page does not jump when it closes.
    place: { marginTop: -Spacing.Five },
    banner: {
      gap: Spacing.Three,
      marginTop: Spacing.Five,
      marginHorizontal: Spacing.Four,
      padding: Spacing.Four,
    },
    content: { alignSelf: 'center', width: '100%', maxWidth: isPhone ? undefined : 330 },
    row: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.Two, paddingRight: Spacing.Five },
    title: { ...fonts.paragraph.medium, flex: 1, color: colors.text.primary },
    close: { position: 'absolute', top: Spacing.Four, right: Spacing.Four },
  })
