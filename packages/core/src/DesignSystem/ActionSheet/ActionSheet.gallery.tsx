import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { Button } from '../Buttons/Button/Button'
import { Text } from '../Text/Text'
import { ActionSheet } from './ActionSheet'
import { ActionSheetProvider } from './ActionSheetProvider'

const OPTIONS = ['Take a photo', 'Choose from the gallery', 'Delete photo', 'Cancel']

function Example({ title }: { title?: string }) {
  const [choice, setChoice] = useState('Nothing yet')
  const show = () =>
    ActionSheet.show({ title, options: OPTIONS, cancelButtonIndex: 3, destructiveButtonIndex: 2 }, index =>
      setChoice(index === undefined ? 'Dismissed' : (OPTIONS[index] ?? '')),
    )
  return (
    <>
      <Button title="Open" type="secondary" size="small" onPress={show} />
      <Text>{choice}</Text>
    </>
  )
}

export const page: GalleryPage = {
  title: 'Action sheet',
  states: [
    { name: 'without a title', render: () => <Example /> },
    { name: 'with a title', render: () => <Example title="Picture of the deck" /> },
    { name: 'the provider, once for the page', render: () => <ActionSheetProvider /> },
  ],
}
