import { toMarkup } from '../Cards/toMarkup.ts'
import { toPlainText } from '../Cards/toPlainText.ts'
import type { MadeCard } from './CardMaker.ts'

/** The front as it is listed among those of a deck: without lines and marks of formulas. */
export const getPlainFront = ({ front }: MadeCard) => toPlainText(toMarkup(front))
