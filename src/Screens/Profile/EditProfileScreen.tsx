import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { EditProfile } from '@core/Components/Profile/EditProfile/EditProfile'
import { useProfileForm } from '@core/Components/Profile/EditProfile/useProfileForm'
import type { StackScreenProps } from '@react-navigation/stack'
import { ProfileScreen } from './ProfileScreen'
import { useHeaderSaveButton } from './useHeaderSaveButton'

export function EditProfileScreen({ navigation }: StackScreenProps<HomeNavigatorParams, 'EditProfile'>) {
  const form = useProfileForm()
  useHeaderSaveButton(navigation, { isVisible: form.canSave, isSaving: form.isSaving, onPress: form.save })
  return (
    <ProfileScreen>
      <EditProfile form={form} />
    </ProfileScreen>
  )
}
