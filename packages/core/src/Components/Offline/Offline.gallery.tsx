import type { GalleryPage } from '@core/Gallery/types'
import { DeckDownloadIndicatorIcon } from './DownloadIndicator/DeckDownloadIndicatorIcon'
import { OfflineLearningVectorImage } from './OfflineLearning/OfflineLearningVectorImage'

const STATES = ['notStarted', 'loading', 'failed', 'success'] as const

export const page: GalleryPage = {
  title: 'Offline study',
  states: [
    ...STATES.map(state => ({
      name: `download: ${state}`,
      render: () => <DeckDownloadIndicatorIcon status={{ state }} />,
    })),
    { name: 'picture', render: () => <OfflineLearningVectorImage /> },
  ],
}
