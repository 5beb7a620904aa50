import type { GalleryPage } from '@core/Gallery/types'
import { SUCCESS_CONTENT_STATE } from '@core/Store/Utils/ContentState'
import { useState } from 'react'
import { View } from 'react-native'
import { Cell } from '../Cell/Cell'
import { SearchBar } from '../SearchBar/SearchBar'
import { AdvancedSearchFlatList } from './AdvancedSearchFlatList'

const WORDS = ['ser', 'estar', 'ir', 'tener', 'hacer'].map((word, id) => ({ id, word }))

function Example() {
  const [query, setQuery] = useState('')
  const [isFocused, setIsFocused] = useState(false)
  return (
    <View style={{ height: 420 }}>
      <SearchBar
        placeholder="Search words"
        onChangeText={setQuery}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
      />
      <AdvancedSearchFlatList
        contentState={SUCCESS_CONTENT_STATE}
        data={WORDS}
        renderItem={({ item }) => <Cell title={item.word} size="small" />}
        isSearchActive={query !== ''}
        isNativeSearchVisible={isFocused || query !== ''}
        searchContentState={SUCCESS_CONTENT_STATE}
        searchData={WORDS.filter(({ word }) => word.includes(query))}
        searchEmptyPlaceholder="No words found"
      />
    </View>
  )
}

export const page: GalleryPage = {
  title: 'List with a search',
  states: [{ name: 'words', render: () => <Example /> }],
}
