import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { SegmentedControl } from './SegmentedControl'

function Example() {
  const [index, setIndex] = useState(0)
  return (
    <SegmentedControl values={['A table', 'Everything there is']} selectedIndex={index} onChange={setIndex} />
  )
}

export const page: GalleryPage = {
  title: 'Segmented control',
  states: [{ name: 'two segments', render: () => <Example /> }],
}
