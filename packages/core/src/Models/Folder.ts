import { type Infer, nullable, optional, string, type } from 'superstruct'
import { FolderIdSchema } from './Deck'
import { enumOf } from './enumOf'
import { FolderColorSchema } from './Hierarchy'

export const FolderSchema = type({
  id: FolderIdSchema,
  name: string(),
  color: enumOf(FolderColorSchema),
  /** The folder's emoji. */
  emojiUtf16: optional(nullable(string())),
})
export type Folder = Infer<typeof FolderSchema>
