import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import type { NoteOrCardFieldAttachmentId } from '@core/Models/Note'
import { View } from 'react-native'
import { getAttachmentId, type NoteOrCardFieldAttachment } from '../fieldAttachments'
import { createStyles } from './createStyles'
import { ImageAttachment } from './ImageAttachment'

type Props = {
  attachments: readonly NoteOrCardFieldAttachment[]
  onRemove: (id: NoteOrCardFieldAttachmentId) => void
  onRetry: (id: NoteOrCardFieldAttachmentId) => void
}

/** The pictures of a field, below its text. */
export function AttachmentList({ attachments, onRemove, onRetry }: Props) {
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
            onRemove={() => onRemove(id)}
            onRetry={() => onRetry(id)}
          />
        )
      })}
    </View>
  )
}
