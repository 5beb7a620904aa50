import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { OnOffValueCell } from '@core/Components/Common/Cell/OnOffValueCell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { NoInternetIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import type { StackScreenProps } from '@react-navigation/stack'

type Props = StackScreenProps<HomeNavigatorParams, 'DeckSettings'>

/** Where everything about one deck is set. */
export default function DeckSettingsScreen({ navigation, route }: Props) {
  const { deckId } = route.params
  const { deck } = useDeck(deckId)
  return (
    <BaseScreen background="gray" withTabletWrapper tabletWrapperProps={{ isBordered: true }}>
      {deck && (
        <ScrollView contentPaddingMode="all" horizontalContentPaddingCondition="nonTablet">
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
        </ScrollView>
      )}
    </BaseScreen>
  )
}
