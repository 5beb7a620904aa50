import { Bulletin, type BulletinProps } from '@core/DesignSystem/Bulletin/Bulletin'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

type Props = BulletinProps & { isSwipeEnabled?: boolean }

/** A sheet that fills the screen; a large dialog in browsers. */
export function FullScreenBulletin({ isSwipeEnabled = false, contentContainerStyle, ...props }: Props) {
  return (
    <Bulletin
      isKeyboardAvoidingDisabled
      isSwipeDisabled={!isSwipeEnabled}
      webSize="large"
      contentStyle={styles.content}
      {...props}
      contentContainerStyle={[styles.container, contentContainerStyle]}
    />
  )
}

const styles = StyleSheet.create({
  container: { paddingBottom: 0, ...(!IS_WEB && { flex: 1 }) },
  // In browsers the dialog is as high as its content, up to the window's height.
  content: { ...(IS_WEB ? { flexGrow: 1, flexShrink: 1 } : { flex: 1 }), padding: 0, paddingTop: 0 },
})
