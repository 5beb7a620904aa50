import { Text } from '@core/DesignSystem/Text/Text'
import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { DropzoneView } from './DropzoneView'
import { DropzoneFormat, validateDropzoneFormat } from './dropzoneRules'

function Example() {
  const [text, setText] = useState('Drop a PDF here')
  return (
    <DropzoneView
      uploadingFormat={DropzoneFormat.pdf}
      style={{ height: 160, padding: 24 }}
      onDrop={([file], rejections) =>
        setText(validateDropzoneFormat(DropzoneFormat.pdf, rejections)?.message ?? file?.name ?? '')
      }
    >
      <Text>{text}</Text>
    </DropzoneView>
  )
}

export const page: GalleryPage = {
  title: 'Drop zone',
  states: [{ name: 'for one kind of file', render: () => <Example /> }],
}
