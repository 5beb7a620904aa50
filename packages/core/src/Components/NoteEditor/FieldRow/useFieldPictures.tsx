import { CanvasBulletin } from '@core/Components/Canvas/CanvasBulletin'
import { DropzoneFormat, validateDropzoneFormat } from '@core/Components/Common/DropzoneView/dropzoneRules'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import type { NoteOrCardFieldId } from '@core/Models/Note'
import { files } from '@core/Platform/Files'
import type { PhotoSource } from '@core/Platform/ImagePicker/types'
import { generateUUID } from '@core/Platform/UUID'
import { choosePhoto } from '@core/Services/Pickers/choosePhoto'
import type { RichTextEditorHandle } from '@editor/Host/RichTextEditor/types'
import { type RefObject, useState } from 'react'
import type { ImageUploads } from '../Attachments/ImageUploads'
import { SearchedImagesBulletin } from '../PictureSearch/SearchedImagesBulletin'

type Options = {
  fieldId: NoteOrCardFieldId
  value: string
  uploads: ImageUploads
  editorRef: RefObject<RichTextEditorHandle | null>
}

const getWords = (html: string) =>
  html
    .replace(/<[^<>]*>/g, ' ')
    .replaceAll('&nbsp;', ' ')
    .replaceAll('&amp;', '&')
    .replace(/\s+/g, ' ')
    .trim()

async function saveDrawing(base64: string) {
  const path = `${files.cacheDirectory}drawings/${generateUUID()}.png`
  await files.writeBase64(path, base64)
  return { uri: await files.getSource(path), type: 'image/png' }
}

/** The ways in which a picture comes into a field: searched, picked, dropped or drawn. */
export function useFieldPictures({ fieldId, value, uploads, editorRef }: Options) {
  const [sheet, setSheet] = useState<'search' | 'canvas'>()
  const [searchText, setSearchText] = useState('')
  const close = () => setSheet(undefined)

  const pickPhoto = async (source: PhotoSource) => {
    const photo = await choosePhoto({ source })
    if (photo) uploads.add(fieldId, [photo])
    editorRef.current?.focus()
  }

  return {
    openSearch() {
      setSearchText(editorRef.current?.getSelectedText() || getWords(value))
      setSheet('search')
    },
    openCanvas: () => setSheet('canvas'),
    sheets: (
      <>
        <SearchedImagesBulletin
          isVisible={sheet === 'search'}
          onClose={close}
          selectedText={searchText}
          onAddImage={({ url }) => uploads.add(fieldId, [{ uri: url }], 'search')}
          onRequestImagePicker={pickPhoto}
          onDrop={(files, rejections) => {
            const error = validateDropzoneFormat(DropzoneFormat.image, rejections)
            if (error) Alert.showError(error)
            else if (files.length > 0) uploads.add(fieldId, files)
          }}
        />
        <CanvasBulletin
          isVisible={sheet === 'canvas'}
          onClose={close}
          onSave={async base64 => {
            close()
            uploads.add(fieldId, [await saveDrawing(base64)], 'canvas')
            editorRef.current?.focus()
          }}
        />
      </>
    ),
  }
}
