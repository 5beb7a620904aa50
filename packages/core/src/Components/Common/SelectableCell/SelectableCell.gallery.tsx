import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { View } from 'react-native'
import { SelectableCell } from './SelectableCell'

function Options({ type }: { type: 'single_select' | 'multi_select' }) {
  const [selected, setSelected] = useState('school')
  return (
    <View style={{ gap: 8 }} role="radiogroup">
      {['school', 'university', 'work'].map(value => (
        <SelectableCell
          key={value}
          type={type}
          title={value}
          description={value === 'work' ? 'For exams and certificates' : undefined}
          value={value}
          isSelected={value === selected}
          onPress={setSelected}
        />
      ))}
    </View>
  )
}

export const page: GalleryPage = {
  title: 'Selectable cells',
  states: [
    { name: 'one of them', render: () => <Options type="single_select" /> },
    { name: 'several', render: () => <Options type="multi_select" /> },
  ],
}
