import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { FullScreenBulletin } from './FullScreenBulletin'

function Example() {
  const [isVisible, setIsVisible] = useState(false)
  return (
    <>
      <Button title="Move deck" size="small" onPress={() => setIsVisible(true)} />
      <FullScreenBulletin title="Move to" isVisible={isVisible} onClose={() => setIsVisible(false)}>
        <Text style={{ padding: 16 }}>Spanish</Text>
      </FullScreenBulletin>
    </>
  )
}

export const page: GalleryPage = {
  title: 'Full-screen sheet',
  states: [{ name: 'with a title', render: () => <Example /> }],
}
