import { FolderIcon } from '@core/DesignSystem/Icons/Glyphs'
import { getFolderColor } from '@core/DesignSystem/Icons/getFolderColor'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { Folder } from '@core/Models/Folder'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { charFromUtf16 } from '../FolderEditor/charFromUtf16'
import { Emoji } from '../FolderEditor/Emoji'

const SIZES = { default: { tile: 48, emoji: 26 }, small: { tile: 40, emoji: 24 } }

type Props = {
  folder: Pick<Folder, 'color' | 'emojiUtf16'>
  size?: keyof typeof SIZES
  withoutBackground?: boolean
  style?: StyleProp<ViewStyle>
}

/** The folder's emoji, or a folder in its colour. */
export function FolderIconComponent({ folder, size = 'default', withoutBackground = false, style }: Props) {
  const { colors } = useTheme()
  const { tile, emoji } = SIZES[size]
  const character = folder.emojiUtf16 && charFromUtf16(folder.emojiUtf16)
  const backgroundColor = withoutBackground ? undefined : getFolderColor(folder.color, colors, 'background')
  return (
    <View style={[styles.tile, { width: tile, height: tile, backgroundColor }, style]}>
      {character ? <Emoji size={emoji}>{character}</Emoji> : <FolderIcon folderColor={folder.color} />}
    </View>
  )
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: Spacing.Two,
    marginRight: Spacing.Three,
    borderRadius: Radius.S,
  },
})
