import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { resetDraftCardPresetAction } from '@core/Store/CardPresets/CardPresetsSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'

export function useResetDraftPresetData() {
  const dispatch = useAppDispatch()
  const reset = () => {
    dispatch(resetDraftCardPresetAction())
    Toast.show?.({ title: CoreI18n.t('CardStyle_reset_toast') })
  }
  return {
    resetDraftPresetData: () =>
      Alert.confirm({
        title: CoreI18n.t('CardStyle_reset_all_changes'),
        submit: { title: CoreI18n.t('Common_Reset'), onPress: reset },
      }),
  }
}
