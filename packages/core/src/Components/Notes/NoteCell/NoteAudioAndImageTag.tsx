import { AudioIcon, ImageIcon } from '@core/DesignSystem/Icons/Glyphs'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { View } from 'react-native'
import { createStyles } from './createStyles'

type Props = { hasImage: boolean; hasAudio: boolean }

/** Shows whether a note contains pictures or sounds. */
export function NoteAudioAndImageTag({ hasImage, hasAudio }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.tags}>
      {hasImage && <ImageIcon size={20} colorToken="system.onSurface" style={styles.tag} />}
      {hasAudio && <AudioIcon size={20} colorToken="system.onSurface" style={styles.tag} />}
    </View>
  )
}
