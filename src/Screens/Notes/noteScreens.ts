export { EditNoteOrCardView } from '@core/Components/NoteEditor/EditNote/EditNoteOrCardView'
export { AddNoteScreen } from './AddNote/AddNoteScreen'
export { EditCardScreen } from './EditCard/EditCardScreen'
export { EditNoteScreen } from './EditNote/EditNoteScreen'
