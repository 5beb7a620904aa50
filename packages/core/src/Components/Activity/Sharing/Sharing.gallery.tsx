import type { GalleryPage } from '@core/Gallery/types'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { ActivityImage, StreakImage } from './StreakImages'

const Small = ({ children }: { children: ReactNode }) => (
  <View style={{ width: 400, height: 573 }}>
    <View style={{ transform: [{ scale: 0.4 }], transformOrigin: 'top left' }}>{children}</View>
  </View>
)

export const page: GalleryPage = {
  title: 'Pictures to share',
  states: [
    {
      name: 'one day',
      render: () => (
        <Small>
          <StreakImage streak={1} />
        </Small>
      ),
    },
    {
      name: 'a long streak',
      render: () => (
        <Small>
          <StreakImage streak={1825} />
        </Small>
      ),
    },
    {
      name: 'numbers',
      render: () => (
        <Small>
          <ActivityImage streak={12} longestStreak={365} activeDays={10400} />
        </Small>
      ),
    },
  ],
}
