import { GradientBanner } from '@core/Components/Common/GradientBanner/GradientBanner'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { LibraryIcon } from '@core/DesignSystem/Icons/Glyphs'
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

/** Only for a finished deck of the user's own, until they have answered once. */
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
  // Decided once: the page must not move while somebody reads it.
  const [isVisible, setIsVisible] = useState(() => checkIsSuggested(deck))
  if (!isVisible) return null

  const close = () => {
    SyncStorage.setRecordBool(KEY, deck.id, true)
    setIsVisible(false)
  }
  return (
    <GradientBanner style={styles.banner}>
      <View style={styles.row}>
        <LibraryIcon colorToken="system.onSurface" />
        <Text style={styles.title}>{CoreI18n.t('Deck_Publishing_SuggestionBanner_title')}</Text>
        <TouchableIcon
          accessibilityLabel="publish_suggestion_banner_close_button"
          spokenName={CoreI18n.t('Common_Close')}
          icon={<CloseIcon size={16} />}
          hitSlop={10}
          onPress={close}
        />
      </View>
      <Button
        accessibilityLabel="publish_suggestion_banner_publish_button"
        title={CoreI18n.t('Deck_Publishing_SuggestionBanner_LearnMore_button')}
        type="outlined"
        size="small"
        shape="rounded"
        onPress={() => {
          onRequestPublishDeck()
          close()
        }}
      />
    </GradientBanner>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    banner: { gap: Spacing.Three, marginHorizontal: Spacing.Four, padding: Spacing.Four },
    row: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.Two },
    title: { ...fonts.paragraph.medium, flex: 1, color: colors.text.primary },
  })
