export type FrontBackSeparator = { type: 'tab' | 'comma' } | { type: 'custom'; value: string }
export type CardsSeparator = { type: 'new_line' | 'semicolon' } | { type: 'custom'; value: string }

export const FB_SEP_MAP = { tab: '\t', comma: ',', custom: '' } as const
export const CARD_SEP_MAP = { new_line: '\n', semicolon: ';', custom: '' } as const

export const DEFAULT_FRONT_BACK_SEPARATOR: FrontBackSeparator = { type: 'comma' }
export const DEFAULT_CARDS_SEPARATOR: CardsSeparator = { type: 'new_line' }

export const getFrontBackText = (separator: FrontBackSeparator) =>
  separator.type === 'custom' ? separator.value : FB_SEP_MAP[separator.type]
export const getCardsText = (separator: CardsSeparator) =>
  separator.type === 'custom' ? separator.value : CARD_SEP_MAP[separator.type]
