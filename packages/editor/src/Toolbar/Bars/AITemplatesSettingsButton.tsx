import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { SettingsIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'
import { TOOLBAR_HEIGHT } from '../constants'

/** Opens the sheet where users write their templates. */
export function AITemplatesSettingsButton({ onPress }: { onPress: () => void }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.cell}>
      <TouchableIcon
        icon={SettingsIcon}
        accessibilityLabel="AITemplates_Settings_Button"
        spokenName={CoreI18n.t('RTE_tools_aiTemplates')}
        onPress={onPress}
      />
    </View>
  )
}

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    cell: {
      width: TOOLBAR_HEIGHT,
      alignItems: 'center',
      justifyContent: 'center',
      borderTopWidth: 1,
      borderLeftWidth: 1,
      borderColor: colors.elements.outline,
    },
  })
