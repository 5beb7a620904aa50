import { PlaceholderView } from '@core/Components/Common/PlaceholderView/PlaceholderView'
import { LinkButton } from '@core/DesignSystem/Buttons/LinkButton/LinkButton'
import { AddIcon, DownloadIcon } from '@core/DesignSystem/Icons/Glyphs'
import { TaggedText } from '@core/DesignSystem/Text/TaggedText'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { StyleSheet } from 'react-native'
import { DecksDrawing } from './DecksDrawing'

type Props = { onCreateNewPress: () => void; onImportPress: () => void; onLibraryPress: () => void }

/** The ways to a first deck, for people who have none. */
export function EmptyPlaceholder({ onCreateNewPress, onImportPress, onLibraryPress }: Props) {
  const styles = useStyles(createStyles)
  return (
    <PlaceholderView
      picture={<DecksDrawing />}
      text={
        <TaggedText style={styles.text} textStyles={{ highlight: styles.highlight }}>
          {CoreI18n.t('CreationBulletin_Deck_Create_Body')}
        </TaggedText>
      }
      button={{
        type: 'primary',
        accessibilityLabel: 'decks_list_empty_placeholder_create_deck_button',
        title: CoreI18n.t('CreationBulletin_Deck_Create_CTA'),
        icon: AddIcon,
        onPress: () => {
          if (IS_WEB) AppAnalytics.getInstance().logEvent('wnms_click', { type: 'create_manually' })
          onCreateNewPress()
        },
      }}
      secondButton={{
        accessibilityLabel: 'decks_list_empty_placeholder_import_button',
        title: CoreI18n.t('CreateNewBulletin_ImportDeck_Title'),
        icon: DownloadIcon,
        onPress: onImportPress,
      }}
      buttonWidth={260}
    >
      <LinkButton
        accessibilityLabel="decks_list_empty_placeholder_library_button"
        title={CoreI18n.t('EmptyDecks_section_quick_start_library')}
        hitSlop={Spacing.Three}
        onPress={onLibraryPress}
      />
    </PlaceholderView>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    text: {
      ...fonts.paragraph.medium,
      maxWidth: 340,
      textAlign: 'center',
      color: colors.text.secondary,
    },
    highlight: { color: colors.text.primary },
  })
