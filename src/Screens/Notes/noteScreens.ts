export { EditNoteOrCardView } from '@core/Components/NoteEditor/EditNote/EditNoteOrCardView'
export { default as AddNoteScreen } from './AddNoteScreen'
export { default as EditCardScreen } from './EditCardScreen'
export { default as EditNoteScreen } from './EditNoteScreen'
