import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { I18n } from '@app/Localisation/I18n'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { DeleteIcon } from '@core/DesignSystem/Icons/Glyphs'
import { useDeleteAccount } from '@core/Store/Auth/hooks/useDeleteAccount'

/** For guests, who cannot restore their data after a deletion, and are asked first. */
export function DeleteAccountCell() {
  const { resetToGetStarted } = useHomeNavigation()
  const { deleteAccount } = useDeleteAccount()
  const ask = () =>
    Alert.confirmDestructive({
      title: I18n.t('Settings_deleteAccount_guest_actionSheet_title'),
      submit: { title: I18n.t('Common_Delete'), onPress: () => deleteAccount(resetToGetStarted) },
    })
  return (
    <Cell
      isDestructive
      title={I18n.t('Settings_deleteAccount_guest_button_title')}
      icon={DeleteIcon}
      accessibilityLabel="account_settings_view_delete_account_cell"
      shouldShowDisclosureIndicator
      onPress={ask}
    />
  )
}
