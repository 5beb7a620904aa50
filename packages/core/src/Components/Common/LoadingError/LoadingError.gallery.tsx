import type { GalleryPage } from '@core/Gallery/types'
import { LoadingError } from './LoadingError'

const retry = () => {}

export const page: GalleryPage = {
  title: 'Loading error',
  states: [
    { name: 'any failure', render: () => <LoadingError onTryAgain={retry} /> },
    {
      name: 'the server is away',
      render: () => <LoadingError error={{ status: 502, title: '', message: '' }} onTryAgain={retry} />,
    },
  ],
}
