import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useOpenedDeck } from '@app/Screens/Deck/useOpenedDeck'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { AlgorithmSettingsView } from '@core/Components/Deck/Settings/Algorithm/AlgorithmSettingsView'
import { useFocusEffect } from '@react-navigation/native'
import type { StackScreenProps } from '@react-navigation/stack'

type Props = StackScreenProps<HomeNavigatorParams, 'AlgorithmSettings'>

export default function AlgorithmSettingsScreen({ navigation, route }: Props) {
  const { deckId } = route.params
  const { deck, reloadDeck } = useOpenedDeck(deckId, 'load_once')
  // The advanced settings apply to all decks of the tree, and may have changed meanwhile.
  useFocusEffect(reloadDeck)
  return (
    <BaseScreen
      background="gray"
      withTabletWrapper
      tabletWrapperProps={{ isBordered: true, isBorderedTransparent: true }}
    >
      {deck && (
        <AlgorithmSettingsView
          deck={deck}
          onRequestAdvancedSettings={() => navigation.navigate('AlgorithmAdvancedSettings', { deckId })}
        />
      )}
    </BaseScreen>
  )
}
