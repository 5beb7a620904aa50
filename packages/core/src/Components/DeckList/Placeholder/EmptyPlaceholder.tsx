import { PlaceholderView } from '@core/Components/Common/PlaceholderView/PlaceholderView'
import { LinkButton } from '@core/DesignSystem/Buttons/LinkButton/LinkButton'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { AddIcon, DownloadIcon } from '@core/DesignSystem/Icons/Glyphs'
import { TaggedText } from '@core/DesignSystem/Text/TaggedText'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { DecksDrawing } from './DecksDrawing'

type Props = {
  banner: ReactNode
  onCreateNewPress: () => void
  onImportPress: () => void
  onLibraryPress: () => void
  /** For users whose decks are in another account. */
  onRestorePress: () => void
}

/** The first steps for users without decks, on phones. */
export function EmptyPlaceholder(props: Props) {
  const { banner, onCreateNewPress, onImportPress, onLibraryPress, onRestorePress } = props
  const styles = useStyles(createStyles)
  return (
    <ScrollView contentContainerStyle={styles.container}>
      {banner}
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
          onPress: onCreateNewPress,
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
      <TouchableOpacity
        accessibilityLabel="decks_empty_restore_button"
        role="button"
        style={styles.restore}
        onPress={onRestorePress}
      >
        <Text style={styles.restoreText}>{CoreI18n.t('Decks_EmptyRestoreBanner_text')}</Text>
        <Text style={styles.restoreAction}>{CoreI18n.t('Decks_EmptyRestoreBanner_restore')}</Text>
      </TouchableOpacity>
    </ScrollView>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { flexGrow: 1 },
    text: {
      ...fonts.paragraph.medium,
      maxWidth: 340,
      textAlign: 'center',
      color: colors.text.secondary,
    },
    restore: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Three,
      margin: Spacing.Four,
      padding: Spacing.Four,
      borderRadius: Radius.L,
      backgroundColor: colors.system.surface,
    },
    restoreText: { ...fonts.paragraph.small, flex: 1, color: colors.text.primary },
    restoreAction: { ...fonts.button.small, color: colors.system.primary },
    highlight: { color: colors.text.primary },
  })
