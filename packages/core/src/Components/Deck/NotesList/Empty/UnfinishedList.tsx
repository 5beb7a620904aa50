import { getLoadingErrorData } from '@core/Components/Common/LoadingError/getLoadingErrorData'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { createStyles } from './createStyles'

/** Ends a list whose next page, or whose refreshing, has failed: it must not look complete. */
export function UnfinishedList({ error, onTryAgain }: { error: unknown; onTryAgain: () => void }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.message} role="alert">
      <Text style={styles.text}>{getLoadingErrorData(error).title}</Text>
      <Button
        accessibilityLabel="notes_list_try_again_button"
        title={CoreI18n.t('Common_TryAgain')}
        type="outlined"
        shape="rounded"
        size="small"
        style={styles.button}
        onPress={onTryAgain}
      />
    </View>
  )
}
