import { array, boolean, type Infer, string, type } from 'superstruct'

export const DeckTemplateIdSchema = string()
export type DeckTemplateId = Infer<typeof DeckTemplateIdSchema>

export const DeckTemplateFieldIdSchema = string()

export const DeckTemplateFieldSchema = type({
  id: DeckTemplateFieldIdSchema,
  title: string(),
  isRequired: boolean(),
})
export type DeckTemplateField = Infer<typeof DeckTemplateFieldSchema>

/** The fields of a note, in their visible order. */
export const DeckTemplateSchema = type({
  id: DeckTemplateIdSchema,
  title: string(),
  fields: array(DeckTemplateFieldSchema),
  isDefault: boolean(),
})
export type DeckTemplate = Infer<typeof DeckTemplateSchema>
