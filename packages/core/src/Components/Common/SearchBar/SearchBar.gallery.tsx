import type { GalleryPage } from '@core/Gallery/types'
import { SearchBar } from './SearchBar'

const change = () => {}

export const page: GalleryPage = {
  title: 'Search bar',
  states: [
    ...(['small', 'default', 'large'] as const).map(size => ({
      name: size,
      render: () => <SearchBar size={size} placeholder="Search cards" onChangeText={change} />,
    })),
    { name: 'searching', render: () => <SearchBar value="verbs" isLoading onChangeText={change} /> },
    { name: 'disabled', render: () => <SearchBar value="verbs" isDisabled onChangeText={change} /> },
  ],
}
