import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Folder } from '@core/Models/Folder'
import { StyleSheet, View } from 'react-native'
import { FolderDrawing } from './FolderDrawing'

export function EmptyFolderView({ folder, onAddDeckPress }: { folder: Folder; onAddDeckPress: () => void }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.container}>
      <FolderDrawing folder={folder} />
      <Text style={styles.text}>{CoreI18n.t('Folders_Placeholder_EmptyFolder')}</Text>
      <View style={styles.button}>
        <Button
          accessibilityLabel="button_add_deck"
          title={CoreI18n.t('Folders_AddDecks')}
          type="accent"
          shape="rounded"
          onPress={onAddDeckPress}
        />
      </View>
    </View>
  )
}

const createStyles = ({ colors, fonts, isPhone }: StyleContext) =>
  StyleSheet.create({
    container: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: Spacing.Six,
      padding: Spacing.Six,
    },
    text: { ...fonts.heading.h4, textAlign: 'center', color: colors.text.primary },
    button: { minWidth: isPhone ? 180 : 260 },
  })
