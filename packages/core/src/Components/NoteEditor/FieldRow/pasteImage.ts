import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { Clipboard } from '@core/Platform/Clipboard'
import { IS_ANDROID } from '@core/Platform/Flags'
import type { ImageFile } from '@core/Platform/ShrinkImage/types'
import { LogError } from '@core/Services/CrashReporting/Log'

const IMAGE_ADDRESS = /^https?:\/\/\S+\.(png|gif|jpe?g)(?:[?#]\S*)?$/i

async function readClipboard(): Promise<ImageFile | undefined> {
  const format = IS_ANDROID ? 'png' : 'jpeg'
  const uri = await Clipboard.getImage(format)
  if (uri) return { uri, type: `image/${format}` }
  const text = await Clipboard.getText()
  return IMAGE_ADDRESS.test(text) ? { uri: text } : undefined
}

let isBusy = false

/** The picture on the device's clipboard: the editor itself pastes nothing but text. */
export async function pasteImage(onAdd: (photo: ImageFile) => void) {
  // The page may report one paste more than once.
  if (isBusy) return
  isBusy = true
  try {
    const photo = await readClipboard()
    if (photo) onAdd(photo)
  } catch (error) {
    LogError(error)
    Alert.show({ title: CoreI18n.t('UploadImageAttachmentFailReason_unknown') })
  } finally {
    isBusy = false
  }
}
