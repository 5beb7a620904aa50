import type { PlainTextKey } from '@app/Localisation/I18n'
import type { CARD_SEP_MAP, FB_SEP_MAP } from '@core/Store/Import/Tables/separators'

type Option<Type> = { type: Type; label: PlainTextKey }

export const FRONT_BACK_OPTIONS: readonly Option<keyof typeof FB_SEP_MAP>[] = [
  { type: 'tab', label: 'PasteNote_Separator_tab' },
  { type: 'comma', label: 'PasteNote_Separator_comma' },
  { type: 'custom', label: 'PasteNote_Separator_custom' },
]
export const CARDS_OPTIONS: readonly Option<keyof typeof CARD_SEP_MAP>[] = [
  { type: 'new_line', label: 'PasteNote_Separator_new_line' },
  { type: 'semicolon', label: 'PasteNote_Separator_semicolon' },
  { type: 'custom', label: 'PasteNote_Separator_custom' },
]
