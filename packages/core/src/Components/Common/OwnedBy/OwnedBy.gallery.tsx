import type { GalleryPage } from '@core/Gallery/types'
import { OwnedBy } from './OwnedBy'

export const page: GalleryPage = {
  title: 'Owner line',
  states: [
    { name: 'with a profile', render: () => <OwnedBy username="maria" onUsernamePress={() => {}} /> },
    { name: 'without', render: () => <OwnedBy username="maria" isIconHidden /> },
  ],
}
