import type { LanguageChoice } from '@core/Components/Common/SelectionList/SelectionList'
import { updateDeckAction } from '@core/Store/Decks/DecksActions'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { TTSLanguageSidePickers } from './TTSLanguageSidePickers'

test('each side gets the language that was chosen for it', async () => {
  const deck = buildDeck({ ttsFrontSideLanguage: 'de-DE', ttsBackSideLanguage: 'fr-FR' })
  const choose = jest.fn<void, [LanguageChoice]>()
  const { actions } = await renderWithStore(
    <TTSLanguageSidePickers deck={deck} onRequestChooseLanguage={choose} />,
  )
  for (const side of ['front', 'back']) {
    await fireEvent.press(screen.getByLabelText(`tts_settings_${side}_side_language_cell`))
    await act(() => choose.mock.lastCall?.[0].onSelect('ja-JP'))
  }
  expect(choose.mock.calls).toMatchObject([[{ selectedValue: 'de-DE' }], [{ selectedValue: 'fr-FR' }]])
  expect(actions.filter(updateDeckAction.match).map(({ payload }) => payload.params)).toEqual([
    { tts_front_side_language: 'ja-JP' },
    { tts_back_side_language: 'ja-JP' },
  ])
})
