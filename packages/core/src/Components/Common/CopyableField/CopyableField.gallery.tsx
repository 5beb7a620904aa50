import type { GalleryPage } from '@core/Gallery/types'
import { CopyableField } from './CopyableField'

export const page: GalleryPage = {
  title: 'Copyable field',
  states: [
    {
      name: 'a long link',
      render: () => (
        <CopyableField
          title="Public link"
          copyableText="https://tavo.example/library/decks/spanish-for-beginners-part-1"
        />
      ),
    },
  ],
}
