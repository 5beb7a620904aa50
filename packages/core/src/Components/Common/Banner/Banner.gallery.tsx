import { HIDE_ALL_GUESS_ONE_IMAGE } from '@core/DesignSystem/KeyboardShortcuts/shortcutsData'
import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { Banner } from './Banner'

const press = () => {}

function Example() {
  const [isVisible, setIsVisible] = useState(true)
  return (
    <Banner
      isVisible={isVisible}
      title="Put decks into decks to keep them in order"
      cta="Show me how"
      image={HIDE_ALL_GUESS_ONE_IMAGE}
      onCTAPress={press}
      onClosePress={() => setIsVisible(false)}
    />
  )
}

export const page: GalleryPage = {
  title: 'Banner',
  states: [{ name: 'with a close button', render: () => <Example /> }],
}
