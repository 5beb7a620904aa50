import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { NoteOrCardFieldAttachmentId } from '@core/Models/Note'
import { View } from 'react-native'
import { getAttachmentId, type NoteOrCardFieldAttachment } from '../fieldAttachments'
import { createStyles } from './createStyles'
import { ImageAttachment } from './ImageAttachment'

type Props = {
  attachments: readonly NoteOrCardFieldAttachment[]
  /** Only pictures that the service holds can be pressed. */
  onPress: (attachment: NoteOrCardFieldAttachment) => void
  onRemove: (id: NoteOrCardFieldAttachmentId) => void
  onRetry: (id: NoteOrCardFieldAttachmentId) => void
}

/** The pictures of a field, below its text. */
export function AttachmentList({ attachments, onPress, onRemove, onRetry }: Props) {
  const styles = useStyles(createStyles)
  const visible = attachments.filter(({ value }) => value !== '')
  if (visible.length === 0) return null
  return (
    <View style={styles.list}>
      {visible.map(attachment => {
        const id = getAttachmentId(attachment)
        return (
          <ImageAttachment
            key={attachment.localId}
            attachment={attachment}
            onPress={() => onPress(attachment)}
            onRemove={() => onRemove(id)}
            onRetry={() => onRetry(id)}
          />
        )
      })}
    </View>
  )
}
