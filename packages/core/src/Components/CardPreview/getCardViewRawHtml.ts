/** The page of the side to show. A reversed card asks its back. */
export function getCardViewRawHtml<Html>(
  isAnswer: boolean,
  isReversed: boolean,
  frontRawHtml: Html,
  backRawHtml: Html,
): Html {
  return isAnswer === isReversed ? frontRawHtml : backRawHtml
}
