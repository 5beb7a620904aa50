import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import type { GalleryPage } from '@core/Gallery/types'
import type { NoteOrCardImageOcclusion } from '@core/Models/ImageOcclusion'
import { useState } from 'react'
import { View } from 'react-native'
import { IOBuilderBulletin } from './Builder/IOBuilderBulletin'
import { IOGeneratedCardPreview } from './Preview/IOGeneratedCardPreview'

const LEAF = `data:image/svg+xml;base64,${btoa(
  '<svg xmlns="http://www.w3.org/2000/svg" width="600" height="400"><rect width="600" height="400" fill="#eef7e8"/><path d="M80 330C90 120 300 50 520 70C520 270 330 370 80 330Z" fill="#5fae57"/><path d="M80 330L470 110" stroke="#2f6d31" stroke-width="8"/><g font-family="sans-serif" font-size="26"><text x="420" y="350">Blade</text><text x="40" y="60">Midrib</text></g></svg>',
)}`

const MASKS = [
  { group: 1, x: 410, y: 322, width: 90, height: 36, angle: 0 },
  { group: 2, x: 32, y: 34, width: 96, height: 34, angle: 0 },
]

function Example() {
  const [isOpen, setIsOpen] = useState(false)
  const [occlusion, setOcclusion] = useState<NoteOrCardImageOcclusion>({ hideAll: true, masks: MASKS })
  return (
    <View style={{ gap: 16 }}>
      <Button title="Edit the masks" size="small" onPress={() => setIsOpen(true)} />
      {occlusion.masks.map(mask => (
        <IOGeneratedCardPreview
          key={mask.group}
          image={LEAF}
          occlusion={occlusion}
          mask={mask}
          onPress={() => setIsOpen(true)}
        />
      ))}
      <IOBuilderBulletin
        data={isOpen ? { image: LEAF, occlusion } : undefined}
        onClose={() => setIsOpen(false)}
        onSave={saved => {
          setOcclusion(saved)
          setIsOpen(false)
        }}
      />
    </View>
  )
}

export const page: GalleryPage = {
  title: 'Image occlusion',
  states: [{ name: 'the cards of a picture, and where their masks are drawn', render: () => <Example /> }],
}
