import { SUCCESS_CONTENT_STATE } from '@core/Store/Utils/ContentState'
import { renderWithStore } from '@core/Testing/renderWithStore'
import type { FlashListRef } from '@shopify/flash-list'
import { createRef } from 'react'
import { Text } from 'react-native'
import { AdvancedSearchFlatList } from './AdvancedSearchFlatList'

type Item = { id: number }

test('`flatListRef` gives the list in front, also after a search', async () => {
  const listRef = createRef<FlashListRef<Item>>()
  const createList = (isSearching: boolean) => (
    <AdvancedSearchFlatList
      flatListRef={listRef}
      contentState={SUCCESS_CONTENT_STATE}
      data={[{ id: 1 }]}
      renderItem={({ item }) => <Text>{item.id}</Text>}
      isSearchActive={isSearching}
      isNativeSearchVisible={isSearching}
      searchContentState={SUCCESS_CONTENT_STATE}
      searchData={[{ id: 2 }]}
    />
  )
  const { rerender } = await renderWithStore(createList(false))
  await rerender(createList(true))
  expect(listRef.current?.props.data).toEqual([{ id: 2 }])
  await rerender(createList(false))
  expect(listRef.current?.props.data).toEqual([{ id: 1 }])
})
