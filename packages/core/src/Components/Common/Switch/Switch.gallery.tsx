import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { View } from 'react-native'
import { Switch } from './Switch'

function Example() {
  const [isOn, setIsOn] = useState(true)
  return (
    <View style={{ flexDirection: 'row', gap: 16 }}>
      <Switch aria-label="Example" value={isOn} onValueChange={setIsOn} />
      <Switch aria-label="Example" value={!isOn} onValueChange={value => setIsOn(!value)} />
    </View>
  )
}

export const page: GalleryPage = {
  title: 'Switch',
  states: [{ name: 'on and off', render: () => <Example /> }],
}
