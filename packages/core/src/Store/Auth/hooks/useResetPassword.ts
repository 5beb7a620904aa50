import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useState } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { requestResetPasswordAction } from '../AuthActions'

export function useResetPassword(onSent?: () => void) {
  const dispatch = useAppDispatch()
  const [isResettingPassword, setIsResettingPassword] = useState(false)

  const resetPassword = (email: string, showToast = true) => {
    setIsResettingPassword(true)
    const onComplete = (error?: Error) => {
      setIsResettingPassword(false)
      if (error) return Alert.showError(error)
      onSent?.()
      if (!showToast) return
      Toast.show?.({
        title: CoreI18n.t('LogIn_successful_reset_title'),
        subtitle: CoreI18n.t('LogIn_successful_reset_description'),
      })
    }
    dispatch(requestResetPasswordAction({ email, onComplete }))
  }
  return { resetPassword, isResettingPassword }
}
