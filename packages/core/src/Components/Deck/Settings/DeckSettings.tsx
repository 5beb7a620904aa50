import { Cell } from '@core/Components/Common/Cell/Cell'
import { OnOffValueCell } from '@core/Components/Common/Cell/OnOffValueCell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { OwnedBy } from '@core/Components/Common/OwnedBy/OwnedBy'
import { SettingsColumn } from '@core/Components/Common/SettingsColumn/SettingsColumn'
import { PublishSettings } from '@core/Components/Library/Publishing/PublishSettings'
import { AudioIcon, CardsIcon, InfoIcon, ShareIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { AlgorithmPreset } from '@core/Models/DeckEnums'
import { useRootDeck } from '@core/Store/Decks/hooks/useRootDeck'
import { checkIsOwnedDeck } from '@core/Store/Decks/Rules/checkIsOwnedDeck'
import { checkIsDeckPublishEnabled } from '@core/Store/Decks/Rules/getLearnDeckType'
import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { getAlgorithmPresetTitle, useAlgorithmPresetIcon } from './Algorithm/algorithmPresets'
import { GeneralSettings } from './General/GeneralSettings'

type Props = ComponentProps<typeof GeneralSettings> & {
  onRequestRootDeck: (rootDeck: Deck) => void
  onRequestProfile: (username: string) => void
  onRequestAlgorithmPreset: () => void
  onRequestTTS: () => void
  onRequestCardPresets: () => void
  onRequestSharingSettings: () => void
  onRequestReport: () => void
  onRequestPublishSettings: () => void
}

/** All settings of a deck. Nested decks are studied as set in their top deck. */
export function DeckSettings(props: Props) {
  const { deck } = props
  const styles = useStyles(createStyles)
  const rootDeck = useRootDeck(deck)
  const PresetIcon = useAlgorithmPresetIcon(deck.algorithmPreset)
  const presetIconSize = deck.algorithmPreset === AlgorithmPreset.speedLearning ? 24 : 32
  const { username } = deck.owner
  return (
    <SettingsColumn>
      {rootDeck && rootDeck.id !== deck.id && (
        <Text numberOfLines={2} style={styles.rootDeck}>
          {CoreI18n.t('Notification_manage_settings_deck')}
          <Text style={styles.link} onPress={() => props.onRequestRootDeck(rootDeck)}>
            {rootDeck.name}
          </Text>
        </Text>
      )}
      {!checkIsOwnedDeck(deck) && (
        <OwnedBy
          username={username}
          onUsernamePress={() => props.onRequestProfile(username)}
          style={styles.owner}
        />
      )}

      <GroupedSectionView isSingle>
        <Cell
          size="small"
          icon={<PresetIcon width={presetIconSize} height={presetIconSize} />}
          title={getAlgorithmPresetTitle(deck.algorithmPreset)}
          subtitle={CoreI18n.t('DeckInfo_Settings_AlgorithmSection_Preset_subtitle')}
          shouldShowDisclosureIndicator
          accessibilityLabel="deck_settings_algorithm_preset_cell"
          isDisabled={!deck.isRootDeck}
          onPress={props.onRequestAlgorithmPreset}
        />
      </GroupedSectionView>
      <GroupedSectionView>
        <Cell
          size="small"
          icon={AudioIcon}
          title={CoreI18n.t('DeckSettings_Text_to_speech')}
          shouldShowDisclosureIndicator
          accessibilityLabel="deck_settings_tts_cell"
          onPress={props.onRequestTTS}
        />
        <CellSeparator />
        <Cell
          size="small"
          icon={CardsIcon}
          title={CoreI18n.t('CardStyle_title')}
          shouldShowDisclosureIndicator
          accessibilityLabel="deck_settings_card_style_cell"
          onPress={props.onRequestCardPresets}
        />
      </GroupedSectionView>
      <GroupedSectionView isSingle={!deck.isAllowedToReport}>
        <OnOffValueCell
          size="small"
          icon={ShareIcon}
          title={CoreI18n.t('DeckSettings_Sharing_Settings')}
          isOn={(rootDeck ?? deck).sharingEnabled}
          shouldShowDisclosureIndicator
          accessibilityLabel="sharing_settings_cell"
          isDisabled={!deck.isRootDeck}
          onPress={props.onRequestSharingSettings}
        />
        {deck.isAllowedToReport && (
          <>
            <CellSeparator />
            <Cell
              size="small"
              icon={InfoIcon}
              title={CoreI18n.t('DeckSettings_Report_deck')}
              shouldShowDisclosureIndicator
              accessibilityLabel="deck_settings_report_deck_cell"
              onPress={props.onRequestReport}
            />
          </>
        )}
      </GroupedSectionView>
      {checkIsDeckPublishEnabled(deck) && (
        <PublishSettings deck={deck} onRequestPublishSettings={props.onRequestPublishSettings} />
      )}
      <GeneralSettings {...props} />
    </SettingsColumn>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    rootDeck: {
      ...fonts.heading.h4,
      marginBottom: Spacing.Four,
      color: colors.text.secondary,
    },
    link: { color: colors.system.primary },
    owner: { alignSelf: 'center', marginBottom: Spacing.Four },
  })
