import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { useShortcutScope } from '@core/DesignSystem/KeyboardShortcuts/useShortcutScope'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { type Ref, useImperativeHandle } from 'react'
import { CardPreviewBulletin } from '../CardPreviewBulletin/CardPreviewBulletin'
import { CardPreviewFooter } from '../CardPreviewHeader/CardPreviewFooter'
import { CardPreviewHeader } from '../CardPreviewHeader/CardPreviewHeader'
import { CardsCarousel } from '../CardsCarousel/CardsCarousel'
import { type DraftRequest, useLoadPreviewDraftNote } from './useLoadPreviewDraftNote'

export type BuilderCardPreviewHandle = {
  /** Loads the cards of a draft and opens their preview. */
  requestDraftNote: (request: DraftRequest) => void
}

type Props = {
  ref?: Ref<BuilderCardPreviewHandle>
  deck: Deck
  /** True while the cards are being loaded. */
  setIsLoading: (isLoading: boolean) => void
}

/** Previews the cards that the note in the editor would make. */
export function BuilderCardPreviewBulletin({ ref, deck, setIsLoading }: Props) {
  const { isVisible, hide, loadPreviewDraftNote, ...carousel } = useLoadPreviewDraftNote(setIsLoading)
  useImperativeHandle(ref, () => ({ requestDraftNote: loadPreviewDraftNote }), [loadPreviewDraftNote])
  useShortcutScope(ShortcutScopeKey.cardPreview, isVisible)

  return (
    <CardPreviewBulletin
      accessibilityLabel={CoreI18n.t('Spoken_Preview')}
      isVisible={isVisible}
      onBackButtonPress={hide}
    >
      <CardPreviewHeader
        currentCard={carousel.currentIndex + 1}
        totalCards={carousel.previewData.length}
        onClose={hide}
      />
      <CardsCarousel {...carousel} deck={deck} onClose={hide} />
      <CardPreviewFooter onClose={hide} />
    </CardPreviewBulletin>
  )
}
