import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import type { GalleryPage } from '@core/Gallery/types'
import { useRef } from 'react'
import { InputBulletin } from './InputBulletin'

function Example({ isMultiline }: { isMultiline: boolean }) {
  const sheetRef = useRef<PresentableHandle<undefined>>(null)
  return (
    <>
      <Button title="Rename" size="small" onPress={() => sheetRef.current?.show()} />
      <InputBulletin
        ref={sheetRef}
        title="Rename deck"
        body={isMultiline ? 'Say what it is about' : undefined}
        placeholder="Name"
        initialValue="Spanish"
        isMultiline={isMultiline}
        onSave={() => sheetRef.current?.hide()}
      />
    </>
  )
}

export const page: GalleryPage = {
  title: 'Input sheet',
  states: [
    { name: 'one line', render: () => <Example isMultiline={false} /> },
    { name: 'several lines', render: () => <Example isMultiline /> },
  ],
}
