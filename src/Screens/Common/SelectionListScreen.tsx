import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { giveRouteResult } from '@app/App/Navigation/useRouteResult'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { SelectionList } from '@core/Components/Common/SelectionList/SelectionList'
import type { StackScreenProps } from '@react-navigation/stack'
import { useLayoutEffect } from 'react'

/** Picks one value from a list, tells the screen that asked, and goes back to it. */
export default function SelectionListScreen({
  navigation,
  route,
}: StackScreenProps<HomeNavigatorParams, 'SelectionList'>) {
  const { title, data, selectedValue, resultTo } = route.params
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])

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
