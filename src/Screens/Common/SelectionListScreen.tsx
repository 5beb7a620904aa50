import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { giveRouteResult } from '@app/App/Navigation/useRouteResult'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { SelectionList } from '@core/Components/Common/SelectionList/SelectionList'
import type { StackScreenProps } from '@react-navigation/stack'

/** Picks one value from a list, tells the screen that asked, and goes back to it. */
export default function SelectionListScreen({
  navigation,
  route,
}: StackScreenProps<HomeNavigatorParams, 'SelectionList'>) {
  const { data, selectedValue, resultTo } = route.params

  return (
    <BaseScreen safeAreaViewMode="disabled" withTabletWrapper tabletWrapperProps={{ isBordered: true }}>
      <SelectionList
        data={data}
        selectedValue={selectedValue}
        onSelect={({ value }) => {
          giveRouteResult(resultTo, value)
          navigation.goBack()
        }}
      />
    </BaseScreen>
  )
}
