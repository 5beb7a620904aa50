import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { setOnboardingCompleteAction } from '@core/Store/Onboarding/OnboardingActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { View } from 'react-native'

export default function OnboardingV4Navigator() {
  const dispatch = useAppDispatch()
  return (
    <BaseScreen>
      <View style={{ flex: 1, justifyContent: 'flex-end', padding: 24 }}>
        <Button
          title={CoreI18n.t('Common_Continue')}
          onPress={() => dispatch(setOnboardingCompleteAction())}
        />
      </View>
    </BaseScreen>
  )
}
