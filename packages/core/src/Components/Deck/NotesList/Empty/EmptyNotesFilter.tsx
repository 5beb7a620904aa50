import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { SearchIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { createStyles } from './createStyles'

export function EmptyNotesFilter({ onResetFiltersPress }: { onResetFiltersPress: () => void }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.message}>
      <SearchIcon size={32} colorToken="system.onSurfaceSecondary" />
      <Text style={styles.text}>{CoreI18n.t('Notes_Filters_Empty_Title')}</Text>
      <Button
        accessibilityLabel="reset_filters_button"
        title={CoreI18n.t('Notes_Filters_Empty_ResetButton')}
        type="outlined"
        shape="rounded"
        size="small"
        style={styles.button}
        onPress={onResetFiltersPress}
      />
    </View>
  )
}
