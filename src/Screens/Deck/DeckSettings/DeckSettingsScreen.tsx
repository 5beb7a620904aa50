import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { OnOffValueCell } from '@core/Components/Common/Cell/OnOffValueCell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { PublishSettings } from '@core/Components/Library/Publishing/PublishSettings'
import { NoInternetIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_NATIVE } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import { checkIsDeckPublishEnabled } from '@core/Store/Decks/Rules/getLearnDeckType'
import type { StackScreenProps } from '@react-navigation/stack'
import { StyleSheet } from 'react-native'

type Props = StackScreenProps<HomeNavigatorParams, 'DeckSettings'>

/** Where everything about one deck is set. */
export default function DeckSettingsScreen({ navigation, route }: Props) {
  const { deckId } = route.params
  const { deck } = useDeck(deckId)
  const isGuest = useIsUserGuest()

  const openPublishing = () => {
    if (isGuest) navigation.navigate('GetStarted', { returnTo: `/decks/${deckId}/publish` })
    else navigation.navigate('DeckPublishSettings', { deckId, placement: 'settings' })
  }
  const openReport = () => {
    AppAnalytics.getInstance().logEvent('Press_report_deck_button', { placement: 'deck_settings' })
    navigation.navigate('ReportDeck', { deckId })
  }
  return (
    <BaseScreen background="gray" withTabletWrapper tabletWrapperProps={{ isBordered: true }}>
      {deck && (
        <ScrollView
          contentPaddingMode="all"
          horizontalContentPaddingCondition="nonTablet"
          contentContainerStyle={styles.content}
        >
          {deck.isAllowedToReport && (
            <GroupedSectionView isSingle>
              <Cell
                size="small"
                title={CoreI18n.t('DeckSettings_Report_deck')}
                icon={InfoIcon}
                shouldShowDisclosureIndicator
                accessibilityLabel="deck_settings_report_deck_cell"
                onPress={openReport}
              />
            </GroupedSectionView>
          )}
          {checkIsDeckPublishEnabled(deck) && (
            <PublishSettings deck={deck} onRequestPublishSettings={openPublishing} />
          )}
          {IS_NATIVE && (
            <GroupedSectionView isSingle isLast>
              <OnOffValueCell
                title={CoreI18n.t('DeckInfo_Settings_DeckSection_OfflineMode')}
                icon={NoInternetIcon}
                isOn={deck.offlineModeEnabled}
                isDisabled={!deck.isRootDeck}
                shouldShowDisclosureIndicator
                accessibilityLabel="deck_settings_offline_learning_cell"
                onPress={() => navigation.navigate('OfflineLearning', { deckId })}
              />
            </GroupedSectionView>
          )}
        </ScrollView>
      )}
    </BaseScreen>
  )
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: WEB_MAX_CONTENT_WIDTH, alignSelf: 'center' },
})
