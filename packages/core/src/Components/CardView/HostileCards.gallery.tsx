import type { GalleryPage } from '@core/Gallery/types'
import { HOSTILE_CARDS } from './Gallery/hostileCards'
import { Sample } from './Gallery/Sample'

export const page: GalleryPage = {
  title: 'Hostile cards',
  states: Object.entries(HOSTILE_CARDS).map(([name, card]) => ({
    name,
    render: () => <Sample {...card} />,
  })),
}
