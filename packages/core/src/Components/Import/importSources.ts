import {
  CardsIcon,
  DocumentIcon,
  MyDecksIcon,
  PasteNotesIcon,
  TableIcon,
} from '@core/DesignSystem/Icons/Glyphs'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import type { CorePlainKey } from '@core/Localisation/CoreI18n'

/** The ways to import cards, by their names in analytics. */
export type ImportType = 'pdf' | 'csv' | 'paste' | 'anki' | 'quizlet'

/** The imports with instructions. */
export type InstructedImport = Extract<ImportType, 'csv' | 'quizlet'>

type ImportSource = {
  type: ImportType
  icon: IconComponent
  title: CorePlainKey
  subtitle: CorePlainKey
}

/** The apps and files that users import from, the most common first. */
export const IMPORT_SOURCES: readonly ImportSource[] = [
  { type: 'pdf', icon: DocumentIcon, title: 'UploadDeck_PDF_Title', subtitle: 'UploadDeck_PDF_Subtitle' },
  { type: 'csv', icon: TableIcon, title: 'UploadDeck_CSV_Title', subtitle: 'UploadDeck_CSV_Subtitle' },
  {
    type: 'paste',
    icon: PasteNotesIcon,
    title: 'UploadDeck_PasteNotes_Title',
    subtitle: 'UploadDeck_PasteNotes_Subtitle',
  },
  { type: 'anki', icon: MyDecksIcon, title: 'UploadDeck_Anki_Title', subtitle: 'UploadDeck_Anki_Subtitle' },
  {
    type: 'quizlet',
    icon: CardsIcon,
    title: 'UploadDeck_Quizlet_Title',
    subtitle: 'UploadDeck_Quizlet_Subtitle',
  },
]

/** What opens when a source is chosen. Sources without a route are hidden. */
export type ImportRoutes = Partial<Record<ImportType, () => void>>
