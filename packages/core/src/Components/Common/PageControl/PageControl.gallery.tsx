import type { GalleryPage } from '@core/Gallery/types'
import { useEffect } from 'react'
import { View } from 'react-native'
import { useSharedValue, withRepeat, withTiming } from 'react-native-reanimated'
import { PageControl } from './PageControl'

function Following() {
  const position = useSharedValue(0)
  useEffect(() => {
    position.value = withRepeat(withTiming(4, { duration: 4000 }), -1)
  }, [position])
  return <PageControl pages={4} animatedProgressValue={position} />
}

export const page: GalleryPage = {
  title: 'Page dots',
  states: [
    { name: 'third of five', render: () => <PageControl pages={5} currentPage={2} /> },
    {
      name: 'white, on a dark backdrop',
      render: () => (
        <View style={{ padding: 16, backgroundColor: '#222' }}>
          <PageControl pages={3} currentPage={0} type="white" />
        </View>
      ),
    },
    { name: 'following a looping pager', render: () => <Following /> },
  ],
}
