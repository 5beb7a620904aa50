import { I18n } from '@app/Localisation/I18n'
import { Banner } from '@core/Components/Common/Banner/Banner'
import { useContentPadding } from '@core/DesignSystem/Hooks/useContentPadding'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { usePersistedBooleanState } from '@core/Storage/hooks/usePersistedState'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { selectDecks } from '@core/Store/Decks/DecksSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { NestedDecksPicture } from './NestedDecksPicture'

/** Nesting needs at least two decks. */
const ENOUGH_DECKS = 2

/** Explains that decks can contain decks, until the user closes it. */
export function NestedDeckTutorialBanner({ onLearnMore }: { onLearnMore: () => void }) {
  const [wasClosed, setWasClosed] = usePersistedBooleanState(SyncStorageKey.NestedDeckTutorialShown, false)
  const decksCount = useAppSelector(state => selectDecks(state).length)
  const margin = useContentPadding()
  return (
    <Banner
      isVisible={!wasClosed && decksCount >= ENOUGH_DECKS}
      title={I18n.t('NestedDeckTutorialHeader_Title')}
      cta={I18n.t('NestedDeckTutorialHeader_LearnMore')}
      picture={<NestedDecksPicture slide={1} width={96} />}
      onCTAPress={onLearnMore}
      onClosePress={() => setWasClosed(true)}
      style={{ marginHorizontal: margin, marginTop: Spacing.Four, marginBottom: Spacing.Four }}
    />
  )
}
