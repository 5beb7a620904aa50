import { PressableOpacity } from '@core/DesignSystem/Buttons/PressableOpacity/PressableOpacity'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { LinkIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'

/** Any web address, as opposed to the known networks. */
const PLAIN_LINK = 'custom_url'

type Props = {
  label: string
  provider: string
  iconUrl: string
  isSelected?: boolean
  onPress?: () => void
  onDelete?: () => void
}

/** A link of a profile, or a network to choose. */
export function SocialTag({ label, provider, iconUrl, isSelected = false, onPress, onDelete }: Props) {
  const styles = useStylesArgs(createStyles, [isSelected])
  return (
    <View style={styles.tag}>
      <PressableOpacity
        accessibilityLabel={label}
        isPressInScaleEnabled
        isDisabled={!onPress}
        onPress={onPress}
        style={styles.area}
        contentStyle={styles.content}
      >
        {provider === PLAIN_LINK ? (
          <LinkIcon size={16} colorToken={isSelected ? 'text.onColor' : 'text.primary'} />
        ) : (
          <Image source={iconUrl} style={styles.icon} accessibilityLabel="" />
        )}
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      </PressableOpacity>
      {onDelete && (
        <TouchableOpacity
          accessibilityLabel="Delete social tag"
          spokenName={`${CoreI18n.t('Common_Delete')}: ${label}`}
          role="button"
          style={styles.delete}
          onPress={onDelete}
        >
          <CloseIcon size={16} colorToken="system.onSurface" />
        </TouchableOpacity>
      )}
    </View>
  )
}

const HEIGHT = 36

const createStyles =
  (isSelected: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      tag: {
        flexDirection: 'row',
        alignItems: 'center',
        maxWidth: '100%',
        height: HEIGHT,
        borderRadius: Radius.Full,
        backgroundColor: isSelected ? colors.system.primary : colors.surface.surface2,
      },
      // A long address must leave room for the delete button.
      area: { flexShrink: 1, minWidth: 0 },
      content: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: Spacing.Two,
        height: HEIGHT,
        paddingHorizontal: Spacing.Three,
      },
      icon: { width: 16, height: 16, borderRadius: Radius.XS },
      label: {
        ...fonts.caption.medium,
        flexShrink: 1,
        color: isSelected ? colors.text.onColor : colors.text.primary,
      },
      delete: { width: HEIGHT, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
    })
