import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useAskBeforeLosing } from '@app/Screens/Common/useAskBeforeLosing'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { AlgorithmAdvancedSettingsView } from '@core/Components/Deck/Settings/Advanced/AlgorithmAdvancedSettingsView'
import { useAlgorithmAdvancedSettingsStore } from '@core/Store/Algorithm/useAlgorithmAdvancedSettingsStore'
import type { StackScreenProps } from '@react-navigation/stack'
import { useOpenedDeck } from '../useOpenedDeck'

type Props = StackScreenProps<HomeNavigatorParams, 'AlgorithmAdvancedSettings'>

export default function AdvancedSettingsScreen({ route }: Props) {
  const { deckId } = route.params
  useOpenedDeck(deckId)
  useAskBeforeLosing(useAlgorithmAdvancedSettingsStore.use.isSettingsChanged())
  return (
    <BaseScreen
      background="gray"
      withTabletWrapper
      tabletWrapperProps={{ isBordered: true, isBorderedTransparent: true }}
    >
      <AlgorithmAdvancedSettingsView deckId={deckId} />
    </BaseScreen>
  )
}
