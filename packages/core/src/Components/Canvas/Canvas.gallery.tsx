import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { Image } from 'react-native'
import { CanvasBulletin } from './CanvasBulletin'

function Example() {
  const [isVisible, setIsVisible] = useState(false)
  const [picture, setPicture] = useState<string>()
  return (
    <>
      <Button title="Draw" size="small" onPress={() => setIsVisible(true)} />
      {picture && (
        <Image source={{ uri: `data:image/png;base64,${picture}` }} style={{ width: 360, height: 300 }} />
      )}
      <CanvasBulletin
        isVisible={isVisible}
        onClose={() => setIsVisible(false)}
        onSave={base64 => {
          setPicture(base64)
          setIsVisible(false)
        }}
      />
    </>
  )
}

export const page: GalleryPage = {
  title: 'Drawing sheet',
  states: [{ name: 'opens, and shows what was saved', render: () => <Example /> }],
}
