import type { RootNavigation } from '@app/App/Navigation/RootNavigatorParams'
import { useDebugMenu } from '@app/App/Navigation/useDebugMenu'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'

/** Spares developers the ten taps. */
export function InternalSection() {
  const { navigate } = useNavigation<RootNavigation>()
  const { isDebugMenuFullAccess, requestDebugMenu } = useDebugMenu(() => navigate('Debug'))
  if (!isDebugMenuFullAccess) return null
  return (
    <View>
      <SectionTitle title="INTERNAL" />
      <GroupedSectionView isLast>
        <Cell
          title="Debug"
          accessibilityLabel="settings_screen_debug_cell"
          shouldShowDisclosureIndicator
          onPress={requestDebugMenu}
        />
      </GroupedSectionView>
    </View>
  )
}
