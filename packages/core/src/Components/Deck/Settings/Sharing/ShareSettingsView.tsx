import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SettingsColumn } from '@core/Components/Common/SettingsColumn/SettingsColumn'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { DuplicateIcon, PublicIcon, ShareIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useCopyShareDeckLink } from '@core/Store/DeckSharing/hooks/useCopyShareDeckLink'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { StyleSheet } from 'react-native'
import { useDeckSwitch } from '../useDeckSwitch'
import { CollaboratorsView } from './CollaboratorsView'

/** The invitation link of a deck, and the people who accepted it. */
export function ShareSettingsView({ deck }: { deck: Deck }) {
  const { sharingEnabled, sharingLink } = deck
  const copyLink = useCopyShareDeckLink()
  const [isSharingEnabled, setIsSharingEnabled] = useDeckSwitch(deck, 'sharingEnabled')

  const change = (value: boolean) => {
    AppAnalytics.getInstance().logEvent('Share_settings_link_action', { action: value })
    setIsSharingEnabled(value)
  }
  return (
    <SettingsColumn>
      <GroupedSectionView isSingle>
        <SwitchCell
          icon={PublicIcon}
          title={CoreI18n.t('ShareDeckSettings_ShareDeck_Title')}
          accessibilityLabel="share_deck"
          isDisabled={!checkDeckPermission(deck, 'toggle_sharing')}
          value={isSharingEnabled}
          onValueChange={change}
        />
      </GroupedSectionView>
      <Button
        accessibilityLabel="copy_link"
        title={CoreI18n.t(IS_WEB ? 'Common_CopyLink' : 'Common_ShareLink')}
        icon={IS_WEB ? DuplicateIcon : ShareIcon}
        type="accent"
        size="small"
        isDisabled={!sharingEnabled || !sharingLink}
        style={styles.button}
        onPress={() => sharingLink && copyLink(sharingLink)}
      />
      <CollaboratorsView deck={deck} />
    </SettingsColumn>
  )
}

const styles = StyleSheet.create({
  button: { marginTop: Spacing.Two, ...(IS_WEB && { alignSelf: 'center', width: 350, maxWidth: '100%' }) },
})
