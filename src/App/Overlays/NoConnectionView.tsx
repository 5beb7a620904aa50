import { I18n } from '@app/Localisation/I18n'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { NoInternetIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'

export const NO_CONNECTION_HEIGHT = 24

export function NoConnectionView() {
  const styles = useStyles(createStyles)
  const { top } = useSafeAreaInsets()
  return (
    <View style={[styles.container, { paddingTop: top }]} role="status">
      <View style={styles.row}>
        <NoInternetIcon size={16} />
        <Text style={styles.title}>{I18n.t('NoConnection_title')}</Text>
      </View>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { backgroundColor: colors.system.background },
    row: {
      height: NO_CONNECTION_HEIGHT,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: Spacing.One,
    },
    title: { ...fonts.caption.medium, color: colors.text.primary },
  })
