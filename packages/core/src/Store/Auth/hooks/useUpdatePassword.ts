import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useCallback, useState } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { updatePasswordAction } from '../AuthActions'

export function useUpdatePassword() {
  const dispatch = useAppDispatch()
  const [isUpdatingPassword, setIsUpdatingPassword] = useState(false)

  const updatePassword = useCallback(
    (password: string, passwordConfirmation: string, onUpdated: () => void) => {
      setIsUpdatingPassword(true)
      const onComplete = (error?: Error) => {
        setIsUpdatingPassword(false)
        if (error) return Alert.showError(error)
        Toast.show?.({ icon: '🎉', title: CoreI18n.t('UpdatePassword_Toast_Success') })
        onUpdated()
      }
      dispatch(updatePasswordAction({ password, passwordConfirmation, onComplete }))
    },
    [dispatch],
  )
  return { updatePassword, isUpdatingPassword }
}
