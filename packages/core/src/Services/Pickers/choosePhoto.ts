import { ActionSheet } from '@core/DesignSystem/ActionSheet/ActionSheet'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { ImagePicker } from '@core/Platform/ImagePicker'
import type { PhotoSource } from '@core/Platform/ImagePicker/types'
import { links } from '@core/Platform/Links'
import type { ImageFile } from '@core/Platform/ShrinkImage/types'
import { LogError } from '@core/Services/CrashReporting/Log'
import { getUnsupportedImageText } from './unsupportedImage'

function explain(source: PhotoSource) {
  const isCamera = source === 'camera'
  Alert.confirm({
    title: CoreI18n.t(isCamera ? 'Permissions_Camera_Title' : 'Permissions_PhotoLibrary_Title'),
    body: CoreI18n.t(isCamera ? 'Permissions_Camera_Message' : 'Permissions_PhotoLibrary_Message'),
    submit: {
      title: CoreI18n.t('Permissions_Buttons_Settings'),
      onPress: () => {
        links.openSettings().catch(LogError)
      },
    },
  })
}

/**
 * Whether photos from this source are allowed. If the user has blocked them, an alert explains where to change that.
 */
async function getPermissionsIfNeeded(source: PhotoSource) {
  const permission = await ImagePicker.requestPermission(source)
  if (permission === 'blocked') explain(source)
  return permission === 'granted'
}

/** Undefined if the user closes the sheet. */
const askForSource = () =>
  new Promise<PhotoSource | undefined>(resolve => {
    const options = [
      CoreI18n.t('ImagePicker_ChooseFromCamera'),
      CoreI18n.t('ImagePicker_ChooseFromGallery'),
      CoreI18n.t('Common_Cancel'),
    ]
    const sources: (PhotoSource | undefined)[] = ['camera', 'library']
    ActionSheet.show({ options, cancelButtonIndex: 2 }, index => resolve(sources[index ?? 2]))
  })

type Options = { source?: PhotoSource; isSquare?: boolean }

/** Lets the user choose a photo. Undefined if there is none, for any reason. */
export async function choosePhoto(options: Options = {}): Promise<ImageFile | undefined> {
  try {
    // In browsers the file dialog itself offers the camera.
    const source = options.source ?? (IS_WEB ? 'library' : await askForSource())
    if (!source || !(await getPermissionsIfNeeded(source))) return undefined
    return await ImagePicker.pick(source, options.isSquare)
  } catch (error) {
    LogError(error)
    // Browsers refuse only files that they don't know as pictures.
    if (IS_WEB) Alert.show({ title: getUnsupportedImageText() })
    else Alert.showSomethingWrong()
    return undefined
  }
}
