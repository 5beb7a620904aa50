/** The HTML of the visible side. A reversed card asks its back. */
export function getCardViewRawHtml<Html>(
  isAnswer: boolean,
  isReversed: boolean,
  frontRawHtml: Html,
  backRawHtml: Html,
): Html {
  return isAnswer === isReversed ? frontRawHtml : backRawHtml
}
