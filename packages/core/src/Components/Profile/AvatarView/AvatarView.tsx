import { Text } from '@core/DesignSystem/Text/Text'
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { AvatarColor } from '@core/Models/Avatar'
import { Image } from 'expo-image'
import { View } from 'react-native'
import { type AvatarSize, createStyles } from './createStyles'

type Props = {
  name?: string | null
  avatarUrl?: string | null
  avatarColor: AvatarColor
  size?: AvatarSize
}

const getFirstLetter = (name: string | null | undefined) =>
  [...(name?.trim() ?? '')][0]?.toUpperCase() ?? CoreI18n.t('Common_NA')

/** A person's photo, or the first letter of the name on their colour. */
export function AvatarView({ name, avatarUrl, avatarColor, size = 'medium' }: Props) {
  const { id } = useTheme()
  const styles = useStylesArgs(createStyles, [size])
  if (avatarUrl) return <Image source={avatarUrl} style={styles.container} accessibilityLabel={name ?? ''} />
  const backgroundColor = id === ThemeID.dark ? avatarColor.dark : avatarColor.light
  return (
    <View style={[styles.container, { backgroundColor }]}>
      <Text style={styles.letter}>{getFirstLetter(name)}</Text>
    </View>
  )
}
