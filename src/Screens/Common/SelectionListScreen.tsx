import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { giveRouteResult } from '@app/App/Navigation/useRouteResult'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { SelectionList } from '@core/Components/Common/SelectionList/SelectionList'
import type { StackScreenProps } from '@react-navigation/stack'

/** Lets the user choose a value from a list, and returns it to the calling screen. */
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
