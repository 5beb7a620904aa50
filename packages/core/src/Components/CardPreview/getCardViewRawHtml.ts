/** The HTML of the visible side. The question of a reversed card is its back. */
export function getCardViewRawHtml<Html>(
  isAnswer: boolean,
  isReversed: boolean,
  frontRawHtml: Html,
  backRawHtml: Html,
): Html {
  return isAnswer === isReversed ? frontRawHtml : backRawHtml
}
