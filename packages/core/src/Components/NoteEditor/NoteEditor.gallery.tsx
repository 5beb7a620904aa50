import type { GalleryPage } from '@core/Gallery/types'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { buildDeckTemplate } from '@core/Testing/Builders/buildDeckTemplate'
import { View } from 'react-native'
import { AddNoteView } from './AddNote/AddNoteView'

const deck = buildDeck()
const template = buildDeckTemplate()

export const page: GalleryPage = {
  title: 'Note editor',
  states: [
    {
      name: 'a new note',
      render: () => (
        <View style={{ height: 720 }}>
          <AddNoteView deck={deck} template={template} onClose={() => {}} />
        </View>
      ),
    },
  ],
}
