import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'
import { PlaceholderView } from '../PlaceholderView/PlaceholderView'

type Props = { icon: IconComponent; title: string; reason?: string; onLeave: () => void }

/** Replaces a deck or folder that was deleted on another device or is no longer shared with the user. */
export function UnavailableView({ icon: Icon, title, reason, onLeave }: Props) {
  const styles = useStyles(createStyles)
  return (
    <PlaceholderView
      role="alert"
      picture={<Icon size={48} colorToken="system.onSurfaceSecondary" />}
      text={
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {!!reason && <Text style={styles.reason}>{reason}</Text>}
        </View>
      }
      button={{
        accessibilityLabel: 'unavailable_view_leave_button',
        title: CoreI18n.t('Common_GotIt'),
        onPress: onLeave,
      }}
      buttonWidth={180}
    />
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    texts: { maxWidth: 420, gap: Spacing.Two },
    title: { ...fonts.heading.h4, textAlign: 'center', color: colors.text.primary },
    reason: { ...fonts.paragraph.small, textAlign: 'center', color: colors.text.secondary },
  })
