import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import Svg, { Circle } from 'react-native-svg'
import { Banner } from './Banner'

const PICTURE = (
  <Svg width={96} height={80} viewBox="0 0 6 5">
    <Circle cx={3} cy={3} r={3} fill="coral" />
  </Svg>
)

const press = () => {}

function Example() {
  const [isVisible, setIsVisible] = useState(true)
  return (
    <Banner
      isVisible={isVisible}
      title="Put decks into decks to keep them in order"
      cta="Show me how"
      picture={PICTURE}
      onCTAPress={press}
      onClosePress={() => setIsVisible(false)}
    />
  )
}

export const page: GalleryPage = {
  title: 'Banner',
  states: [{ name: 'with a close button', render: () => <Example /> }],
}
