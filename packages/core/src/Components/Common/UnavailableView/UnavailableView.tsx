import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'

type Props = { icon: IconComponent; title: string; onLeave: () => void }

/** In the place of a deck or a folder that was deleted on another device, or is no longer shared with the user. */
export function UnavailableView({ icon: Icon, title, onLeave }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.container} role="alert">
      <Icon size={48} colorToken="system.onSurfaceSecondary" />
      <Text style={styles.title}>{title}</Text>
      <Button
        accessibilityLabel="unavailable_view_leave_button"
        title={CoreI18n.t('Common_GotIt')}
        type="accent"
        shape="rounded"
        style={styles.button}
        onPress={onLeave}
      />
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: Spacing.Six,
      padding: Spacing.Six,
    },
    title: { ...fonts.heading.h4, textAlign: 'center', color: colors.text.primary },
    button: { alignSelf: 'center', minWidth: 180 },
  })
