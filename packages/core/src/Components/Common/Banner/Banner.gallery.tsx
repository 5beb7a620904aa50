import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { Banner } from './Banner'

const SVG =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 6 5"><circle cx="3" cy="3" r="3" fill="coral"/></svg>'
const IMAGE = { uri: `data:image/svg+xml,${encodeURIComponent(SVG)}`, width: 96, height: 80 }

const press = () => {}

function Example() {
  const [isVisible, setIsVisible] = useState(true)
  return (
    <Banner
      isVisible={isVisible}
      title="Put decks into decks to keep them in order"
      cta="Show me how"
      image={IMAGE}
      onCTAPress={press}
      onClosePress={() => setIsVisible(false)}
    />
  )
}

export const page: GalleryPage = {
  title: 'Banner',
  states: [{ name: 'with a close button', render: () => <Example /> }],
}
