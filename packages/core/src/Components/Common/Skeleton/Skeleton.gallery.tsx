import type { GalleryPage } from '@core/Gallery/types'
import { View } from 'react-native'
import { Skeleton } from './Skeleton'

export const page: GalleryPage = {
  title: 'Skeleton',
  states: [
    {
      name: 'a row',
      render: () => (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <Skeleton width={48} height={48} radius="round" />
          <View style={{ flex: 1, gap: 8 }}>
            <Skeleton width="60%" height={20} />
            <Skeleton width="90%" height={16} />
          </View>
        </View>
      ),
    },
  ],
}
