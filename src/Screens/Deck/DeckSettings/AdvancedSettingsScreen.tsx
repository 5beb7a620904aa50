import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { showCloseConfirmationAlert } from '@core/Components/Common/showCloseConfirmationAlert'
import { AlgorithmAdvancedSettingsView } from '@core/Components/Deck/Settings/Advanced/AlgorithmAdvancedSettingsView'
import { LeaveWarning } from '@core/Platform/LeaveWarning'
import { useAlgorithmAdvancedSettingsStore } from '@core/Store/Algorithm/useAlgorithmAdvancedSettingsStore'
import { usePreventRemove } from '@react-navigation/native'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEffect } from 'react'
import { useOpenedDeck } from '../useOpenedDeck'

type Props = StackScreenProps<HomeNavigatorParams, 'AlgorithmAdvancedSettings'>

export default function AdvancedSettingsScreen({ navigation, route }: Props) {
  const { deckId } = route.params
  useOpenedDeck(deckId)
  const isSettingsChanged = useAlgorithmAdvancedSettingsStore.use.isSettingsChanged()
  usePreventRemove(isSettingsChanged, ({ data: { action } }) =>
    showCloseConfirmationAlert(() => navigation.dispatch(action)),
  )
  useEffect(() => (isSettingsChanged ? LeaveWarning.listen() : undefined), [isSettingsChanged])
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
