import { MAX_CARDS_AMOUNT } from '../../../rules/src/limits.ts'
/** "20 cards", "30 Lernkarten", "10 cartões", "20枚", in the languages of the app. */
export const CARD_COUNT =
  /(?<!\d)(\d{1,3})(?:\s*枚(?:の(?:暗記)?カード)?|\s+(?:\p{L}+\s+)?(?:flash\s?cards?|cards?|(?:lern|kartei)?karten|tarjetas|fichas|cartes|fiches|cartões)(?!\p{L}))/iu

const LONGEST_WISH = 300

/** The number of cards that a prompt asks for. A text to learn from names none. */
export function findCardCount(prompt: string) {
  const count = prompt.length > LONGEST_WISH ? 0 : Number(CARD_COUNT.exec(prompt)?.[1] ?? 0)
  return count ? Math.min(count, MAX_CARDS_AMOUNT) : undefined
}
