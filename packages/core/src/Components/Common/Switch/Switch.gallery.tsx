import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { View } from 'react-native'
import { Switch } from './Switch'

function Example({ isDisabled = false }: { isDisabled?: boolean }) {
  const [isOn, setIsOn] = useState(true)
  return (
    <View style={{ flexDirection: 'row', gap: 16 }}>
      <Switch aria-label="Example" value={isOn} onValueChange={setIsOn} isDisabled={isDisabled} />
      <Switch
        aria-label="Example"
        value={!isOn}
        onValueChange={value => setIsOn(!value)}
        isDisabled={isDisabled}
      />
    </View>
  )
}

export const page: GalleryPage = {
  title: 'Switch',
  states: [
    { name: 'on and off', render: () => <Example /> },
    { name: 'disabled', render: () => <Example isDisabled /> },
  ],
}
