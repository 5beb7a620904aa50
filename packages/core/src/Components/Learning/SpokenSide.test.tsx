import '@core/Testing/patience'
import { buildCard, buildCardSide } from '@core/Testing/Builders/buildCard'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { render, waitFor } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import { SpokenSide } from './SpokenSide'

test('a question is said although it has the words of the last answer, as on a reversed card', async () => {
  const says = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions)
  const [front, back] = [buildCardSide('Hund'), buildCardSide('dog')]
  const card = buildCard({ id: 1, front, back })
  const reversed = buildCard({ id: 2, front: back, back: front, isReversed: true })
  const deck = buildDeck()
  const expectSaid = (texts: string[]) =>
    waitFor(() => expect(says.mock.calls.map(([text]) => text)).toEqual(texts))
  const { rerender } = await render(<SpokenSide card={card} deck={deck} isAnswerShown />)
  await expectSaid(['dog'])
  await rerender(<SpokenSide card={reversed} deck={deck} isAnswerShown={false} />)
  await expectSaid(['dog', 'dog'])
})
