import { SharedIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  username: string
  onUsernamePress?: () => void
  isIconHidden?: boolean
  style?: StyleProp<ViewStyle>
}

/** Names the owner of a shared deck. */
export function OwnedBy({ username, onUsernamePress, isIconHidden = false, style }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={[styles.row, style]}>
      {!isIconHidden && <SharedIcon colorToken="system.primary" style={styles.icon} />}
      <Text style={styles.label}>{CoreI18n.t('OwnedBy')}</Text>
      <Text style={[styles.username, onUsernamePress && styles.link]} onPress={onUsernamePress}>
        {username}
      </Text>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
    icon: { marginRight: Spacing.One },
    label: { ...fonts.caption.medium, color: colors.text.secondary },
    username: {
      ...fonts.caption.medium,
      flexShrink: 1,
      // Otherwise a long name overflows the page in browsers.
      minWidth: 0,
      marginLeft: Spacing.One,
      color: colors.text.primary,
    },
    link: { textDecorationLine: 'underline' },
  })
