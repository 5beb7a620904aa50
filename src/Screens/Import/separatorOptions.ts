import type { CARD_SEP_MAP, FB_SEP_MAP } from '@core/Store/Import/Tables/separators'

type Option<Type> = { type: Type; label: string }

/** Their names are the same in every language. */
export const FRONT_BACK_OPTIONS: readonly Option<keyof typeof FB_SEP_MAP>[] = [
  { type: 'tab', label: 'Tab' },
  { type: 'comma', label: 'Comma' },
  { type: 'custom', label: 'Custom' },
]
export const CARDS_OPTIONS: readonly Option<keyof typeof CARD_SEP_MAP>[] = [
  { type: 'new_line', label: 'New line' },
  { type: 'semicolon', label: 'Semicolon' },
  { type: 'custom', label: 'Custom' },
]
