import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, View } from 'react-native'
import { TOOLBAR_THIN_BUTTON_HEIGHT } from '../constants'

export const EDIT_BUTTON_WIDTH = 92

const styles = StyleSheet.create({
  container: { alignSelf: 'center', width: EDIT_BUTTON_WIDTH },
  button: { paddingHorizontal: 0, ...(IS_WEB && { height: TOOLBAR_THIN_BUTTON_HEIGHT }) },
})

/** Opens the settings of the tools. */
export const EditButton = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.container}>
    <Button
      type="secondary"
      size="small"
      title={CoreI18n.t('Common_Edit')}
      accessibilityLabel="Edit rte tools"
      style={styles.button}
      onPress={onPress}
    />
  </View>
)
