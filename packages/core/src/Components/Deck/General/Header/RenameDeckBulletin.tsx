import { InputBulletin } from '@core/Components/Common/InputBulletin/InputBulletin'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useUpdateDeckName } from '@core/Store/Decks/hooks/useUpdateDeckName'
import { checkIsDeckNameValid } from '@core/Store/Decks/Rules/checkIsDeckNameValid'
import { DECK_NAME_MAX_LENGTH } from '@rules/limits'
import type { RefObject } from 'react'

type Props = { ref: RefObject<PresentableHandle<undefined> | null>; deckId: DeckId; deckName: string }

export function RenameDeckBulletin({ ref, deckId, deckName }: Props) {
  const { updateDeckName, isLoading } = useUpdateDeckName()

  const save = (name: string) => {
    ref.current?.hide()
    if (!checkIsDeckNameValid(name)) return
    updateDeckName(deckId, name, () =>
      AppAnalytics.getInstance().logEvent('deck_renamed', { placement: 'deck_preview' }),
    )
  }

  return (
    <InputBulletin
      ref={ref}
      title={CoreI18n.t('Decks_Rename_title')}
      ctaTitle={CoreI18n.t('Decks_Rename_cta')}
      ctaType="primary"
      initialValue={deckName}
      maxLength={DECK_NAME_MAX_LENGTH}
      isLoading={isLoading}
      onSave={save}
    />
  )
}
