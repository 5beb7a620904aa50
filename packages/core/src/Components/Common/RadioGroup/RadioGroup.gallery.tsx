import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { RadioGroup } from './RadioGroup'

function Example() {
  const [index, setIndex] = useState<number>()
  return (
    <RadioGroup
      options={['Wrong answers', 'Offensive content', 'Something else that needs a longer explanation']}
      selectedIndex={index}
      onChange={setIndex}
    />
  )
}

export const page: GalleryPage = {
  title: 'Radio group',
  states: [{ name: 'nothing chosen at first', render: () => <Example /> }],
}
