import type { CardSideKey } from '@core/Models/Card'

/** What happens on a card page. */
export const CardViewAction = {
  clicked: 'clicked',
  ttsFrontSideClicked: 'ttsFrontSideClicked',
  ttsBackSideClicked: 'ttsBackSideClicked',
  ttsStop: 'ttsStop',
  aiTTSFinished: 'aiTTSFinished',
} as const

/** What the page is told about speech. */
export const TTSEvent = {
  tts_started: 'tts_started',
  tts_finished: 'tts_finished',
  ai_tts_play: 'ai_tts_play',
} as const

const HTMLViewAction = {
  shortcut: 'shortcut',
  stopAudio: 'stopAudio',
  setInFront: 'setInFront',
  scroll: 'scroll',
  openLink: 'openLink',
} as const

/** From the page to the app. */
export type PageMessage =
  /** The class of what was tapped, or of the link around it. */
  | { action: typeof CardViewAction.clicked; value: string }
  | { action: typeof CardViewAction.ttsFrontSideClicked }
  | { action: typeof CardViewAction.ttsBackSideClicked }
  | { action: typeof CardViewAction.ttsStop }
  /** The last clip of the side has ended by itself. */
  | { action: typeof CardViewAction.aiTTSFinished; value: CardSideKey }
  /** The names of the keys, joined by "+". */
  | { action: typeof HTMLViewAction.shortcut; value: string }
  | { action: typeof HTMLViewAction.openLink; value: string }

/**
 * Only the app and the page's own script know the id. Scripts of the card run in the same page; their messages lack the
 * id and are ignored.
 */
export type SignedPageMessage = PageMessage & { documentID: string }

export type ScrollDirection = 'up' | 'down'

/** From the app to the page. Unsigned, since a card's scripts can listen too. */
export type AppMessage =
  | { action: (typeof TTSEvent)[keyof typeof TTSEvent]; value: CardSideKey }
  | { action: typeof HTMLViewAction.stopAudio }
  /** False while another screen covers the page. */
  | { action: typeof HTMLViewAction.setInFront; value: boolean }
  | { action: typeof HTMLViewAction.scroll; value: ScrollDirection }
