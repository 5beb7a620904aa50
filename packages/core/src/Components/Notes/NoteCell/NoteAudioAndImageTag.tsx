import { AudioIcon, ImageIcon } from '@core/DesignSystem/Icons/Glyphs'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { createStyles } from './createStyles'

type Props = { hasImage: boolean; hasAudio: boolean }

/** Shows whether a note contains pictures or sounds. */
export function NoteAudioAndImageTag({ hasImage, hasAudio }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.tags}>
      {hasImage && (
        <View role="img" aria-label={CoreI18n.t('Spoken_Picture')}>
          <ImageIcon size={20} colorToken="system.onSurface" style={styles.tag} />
        </View>
      )}
      {hasAudio && <AudioIcon size={20} colorToken="system.onSurface" style={styles.tag} />}
    </View>
  )
}
