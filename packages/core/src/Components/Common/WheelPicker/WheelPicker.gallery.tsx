import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { WheelPicker } from './WheelPicker'

const OPTIONS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday']

function Example({ visibleRest }: { visibleRest?: number }) {
  const textStyle = useStyles(({ colors, fonts }) => ({ ...fonts.heading.h2, color: colors.text.primary }))
  const [index, setIndex] = useState(2)
  return (
    <WheelPicker
      options={OPTIONS}
      selectedIndex={index}
      onChange={setIndex}
      visibleRest={visibleRest}
      itemTextStyle={textStyle}
      width={200}
    />
  )
}

export const page: GalleryPage = {
  title: 'WheelPicker',
  states: [
    { name: 'five rows', render: () => <Example /> },
    { name: 'three rows', render: () => <Example visibleRest={1} /> },
  ],
}
