export { AddNoteScreen } from './AddNote/AddNoteScreen'
export { EditNoteScreen } from './EditNote/EditNoteScreen'
