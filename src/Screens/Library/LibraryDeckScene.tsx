import { checkIsMissing } from '@core/API/APIError'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { UnavailableView } from '@core/Components/Common/UnavailableView/UnavailableView'
import { LibraryIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { LibraryDeck, LibraryDeckId } from '@core/Models/LibraryDeck'
import { useLibraryDeck } from '@core/Store/Library/hooks/useLibraryDeck'
import type { ReactNode } from 'react'

type Props = {
  deckId: LibraryDeckId
  /** Use "card" for screens with fields, which would not stand out from gray. */
  background?: 'card' | 'gray'
  onLeave: () => void
  children: (deck: LibraryDeck) => ReactNode
}

/** The frame of all screens about a library deck. Its author can remove the deck at any time. */
export function LibraryDeckScene({ deckId, background = 'gray', onLeave, children }: Props) {
  const { deck, contentState, reloadDeck } = useLibraryDeck(deckId)
  const { state, error } = contentState
  const isGone = checkIsMissing(error)

  const renderContent = () => {
    if (isGone) {
      return (
        <UnavailableView
          icon={LibraryIcon}
          title={CoreI18n.t('Alerts_DeckUnavailable_Title')}
          onLeave={onLeave}
        />
      )
    }
    if (deck) return children(deck)
    if (state === 'failed') return <LoadingError error={error} onTryAgain={reloadDeck} />
    return <CenteredActivityIndicator />
  }
  return (
    <BaseScreen background={background} safeAreaViewMode="disabled">
      {renderContent()}
    </BaseScreen>
  )
}
