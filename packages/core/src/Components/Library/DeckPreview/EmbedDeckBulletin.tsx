import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { CopyableField } from '@core/Components/Common/CopyableField/CopyableField'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { LibraryDeck } from '@core/Models/LibraryDeck'
import { useSyncStorageBool } from '@core/Storage/hooks/useSyncStorageBool'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { View } from 'react-native'

type Props = { deck: LibraryDeck; isVisible: boolean; onClose: () => void }

/** The code that shows the deck's cards on the user's own website. */
export function EmbedDeckBulletin({ deck, isVisible, onClose }: Props) {
  const [hasTitle, setHasTitle] = useSyncStorageBool(SyncStorageKey.embedDeckShowDeckTitle, true)
  const [hasCards, setHasCards] = useSyncStorageBool(SyncStorageKey.embedDeckShowNumberOfCards, true)
  const [hasAuthor, setHasAuthor] = useSyncStorageBool(SyncStorageKey.embedDeckShowAuthor, true)

  const address = new URL(`/embed/deck/${deck.id}`, deck.sharingLink)
  for (const [part, isShown] of Object.entries({ title: hasTitle, cards: hasCards, author: hasAuthor })) {
    if (!isShown) address.searchParams.set(part, '0')
  }
  const code = `<iframe src="${address.href.replaceAll('&', '&amp;')}" width="100%" height="420" style="border:0"></iframe>`
  return (
    <Bulletin isVisible={isVisible} title={CoreI18n.t('EmbedDeck_title')} onClose={onClose} withScrollView>
      <View style={{ gap: Spacing.Four }}>
        <View>
          <SwitchCell
            title={CoreI18n.t('EmbedDeck_showTitle')}
            value={hasTitle}
            onValueChange={setHasTitle}
          />
          <SwitchCell
            title={CoreI18n.t('EmbedDeck_showCards')}
            value={hasCards}
            onValueChange={setHasCards}
          />
          <SwitchCell
            title={CoreI18n.t('EmbedDeck_showAuthor')}
            value={hasAuthor}
            onValueChange={setHasAuthor}
          />
        </View>
        <CopyableField title={CoreI18n.t('EmbedDeck_code_title')} copyableText={code} />
      </View>
    </Bulletin>
  )
}
