import type { GalleryPage } from '@core/Gallery/types'
import { UnreadIndicator } from './UnreadIndicator'

const UNREAD = {
  subscribe: (listener: (isUnread: boolean) => void) => {
    listener(true)
    return () => {}
  },
}

export const page: GalleryPage = {
  title: 'Unread indicator',
  states: [{ name: 'unread', render: () => <UnreadIndicator presenter={UNREAD} style={{ margin: 8 }} /> }],
}
