import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { ImagePicker } from '@core/Platform/ImagePicker'
import type { PhotoSource } from '@core/Platform/ImagePicker/types'
import { LogError } from '@core/Services/CrashReporting/Log'
import { Linking } from 'react-native'

function explain(source: PhotoSource) {
  const isCamera = source === 'camera'
  Alert.confirm({
    title: CoreI18n.t(isCamera ? 'Permissions_Camera_Title' : 'Permissions_PhotoLibrary_Title'),
    body: CoreI18n.t(isCamera ? 'Permissions_Camera_Message' : 'Permissions_PhotoLibrary_Message'),
    submit: {
      title: CoreI18n.t('Permissions_Buttons_Settings'),
      onPress: () => {
        Linking.openSettings().catch(LogError)
      },
    },
  })
}

/** True when photos may be taken from there. One who has refused for good is told where to change it. */
export async function getPermissionsIfNeeded(source: PhotoSource) {
  const permission = await ImagePicker.requestPermission(source)
  if (permission === 'blocked') explain(source)
  return permission === 'granted'
}
