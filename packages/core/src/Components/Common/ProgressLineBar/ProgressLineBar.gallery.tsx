import type { GalleryPage } from '@core/Gallery/types'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { ProgressLineBar } from './ProgressLineBar'
import { ProgressLineBarType } from './ProgressLineBarType'

function Running() {
  const [progress, setProgress] = useState(0.2)
  useEffect(() => {
    const timer = setInterval(() => setProgress(value => (value > 0.9 ? 0.2 : value + 0.2)), 1000)
    return () => clearInterval(timer)
  }, [])
  return <ProgressLineBar progress={progress} type={ProgressLineBarType.dark} isRounded isOneWayAnimation />
}

export const page: GalleryPage = {
  title: 'Progress bar',
  states: [
    {
      name: 'types',
      render: () => (
        <View style={{ gap: 16 }}>
          {[
            ProgressLineBarType.dark,
            ProgressLineBarType.black,
            ProgressLineBarType.progress,
            ProgressLineBarType.rating,
            ProgressLineBarType.primary,
          ].map(type => (
            <ProgressLineBar key={type} type={type} progress={0.4} isRounded />
          ))}
        </View>
      ),
    },
    {
      name: 'tint, on a dark backdrop',
      render: () => (
        <View style={{ padding: 16, backgroundColor: '#222' }}>
          <ProgressLineBar progress={0.4} />
        </View>
      ),
    },
    {
      name: 'empty, with a stub',
      render: () => (
        <ProgressLineBar
          progress={0}
          type={ProgressLineBarType.dark}
          height={8}
          isRounded
          shouldSetMinWidth
        />
      ),
    },
    { name: 'running, one way', render: () => <Running /> },
  ],
}
