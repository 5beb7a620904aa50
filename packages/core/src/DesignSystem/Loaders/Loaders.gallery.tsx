import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { View } from 'react-native'
import { Button } from '../Buttons/Button/Button'
import { SlideIn } from '../SlideIn/SlideIn'
import { Text } from '../Text/Text'
import { ActivityIndicator } from './ActivityIndicator'
import { AILoader } from './AILoader/AILoader'
import { AILoadingView } from './AILoadingView'
import { SlideInActivityIndicator } from './SlideInActivityIndicator'
import { SpinnerOverlay } from './SpinnerOverlay'

const row = { flexDirection: 'row', alignItems: 'center', gap: 24 } as const

function Toggled({ title, children }: { title: string; children: (isVisible: boolean) => React.ReactNode }) {
  const [isVisible, setIsVisible] = useState(false)
  return (
    <View style={row}>
      <Button title={title} size="small" type="secondary" onPress={() => setIsVisible(!isVisible)} />
      {children(isVisible)}
    </View>
  )
}

function TimedOverlay() {
  const [isVisible, setIsVisible] = useState(false)
  const show = () => {
    setIsVisible(true)
    setTimeout(() => setIsVisible(false), 2000)
  }
  return (
    <>
      <Button title="Block for two seconds" size="small" type="secondary" onPress={show} />
      <SpinnerOverlay isVisible={isVisible} />
    </>
  )
}

export const page: GalleryPage = {
  title: 'Loaders',
  states: [
    {
      name: 'spinners',
      render: () => (
        <View style={row}>
          <ActivityIndicator size="small" />
          <ActivityIndicator size="large" />
        </View>
      ),
    },
    {
      name: 'AI loader: S, M, 48, without outline',
      render: () => (
        <View style={row}>
          <AILoader size="S" />
          <AILoader />
          <AILoader size={48} />
          <AILoader size={48} withOutline={false} />
        </View>
      ),
    },
    {
      name: 'over a screen that is being filled',
      render: () => (
        <View style={{ height: 160 }}>
          <AILoadingView />
        </View>
      ),
    },
    { name: 'the whole window', render: () => <TimedOverlay /> },
    {
      name: 'sliding in',
      render: () => (
        <>
          <Toggled title="Vertically">
            {isVisible => (
              <View style={{ flex: 1 }}>
                <SlideInActivityIndicator isVisible={isVisible} />
                <Text>What follows makes room</Text>
              </View>
            )}
          </Toggled>
          <Toggled title="Horizontally">
            {isVisible => (
              <SlideIn isVisible={isVisible}>
                <Text>Cancel</Text>
              </SlideIn>
            )}
          </Toggled>
        </>
      ),
    },
  ],
}
