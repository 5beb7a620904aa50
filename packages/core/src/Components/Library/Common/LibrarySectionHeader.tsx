import { LinkButton } from '@core/DesignSystem/Buttons/LinkButton/LinkButton'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  label: string
  /** The number of items. 0 is hidden. */
  value?: number
  onMorePress?: () => void
  /** Shown at the far end. */
  children?: ReactNode
}

export function LibrarySectionHeader({ label, value, onMorePress, children }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.header}>
      <Text role="heading" aria-level={2} numberOfLines={2} style={styles.label}>
        {label}
        {!!value && <Text style={styles.value}>{` (${value})`}</Text>}
      </Text>
      {onMorePress && (
        <LinkButton
          accessibilityLabel="see_all"
          spokenName={`${CoreI18n.t('Common_see_all')}: ${label}`}
          title={CoreI18n.t('Common_see_all')}
          hitSlop={Spacing.Two}
          onPress={onMorePress}
        />
      )}
      {!!children && <View style={styles.end}>{children}</View>}
    </View>
  )
}

const createStyles = ({ colors, fonts, width }: StyleContext) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Three, minHeight: Spacing.Nine },
    label: {
      ...fonts.heading.h4,
      color: colors.text.primary,
      flexShrink: 1,
      marginEnd: width > TABLET_CONTAINER_MAX_WIDTH_INT ? undefined : 'auto',
    },
    value: { color: colors.text.secondary },
    end: { marginStart: 'auto' },
  })
