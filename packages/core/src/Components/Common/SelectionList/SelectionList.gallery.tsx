import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { SelectionList } from './SelectionList'

const LANGUAGES = ['English', 'Deutsch', 'Español', 'Français', '日本語', 'Português'].map(label => ({
  label,
  value: label,
}))

function Example() {
  const [value, setValue] = useState('Deutsch')
  return <SelectionList data={LANGUAGES} selectedValue={value} onSelect={option => setValue(option.value)} />
}

export const page: GalleryPage = {
  title: 'Selection list',
  states: [{ name: 'languages', render: () => <Example /> }],
}
