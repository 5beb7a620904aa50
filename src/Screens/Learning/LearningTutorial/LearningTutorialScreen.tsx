import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { LearningTutorialView } from '@core/Components/Learning/Tutorial/LearningTutorialView'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { MoreIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { StackScreenProps } from '@react-navigation/stack'
import { useLayoutEffect } from 'react'

/** Stands in front of the first session on a device. */
export function LearningTutorialScreen({
  navigation,
  route,
}: StackScreenProps<HomeNavigatorParams, 'LearningTutorial'>) {
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => (
        <NavigationBarButtonsGroup>
          <NavigationBarTouchableIcon
            icon={CloseIcon}
            accessibilityLabel="learning_tutorial_screen_close_button"
            onPress={navigation.goBack}
          />
        </NavigationBarButtonsGroup>
      ),
      headerRight: () => (
        <NavigationBarButtonsGroup>
          <NavigationBarTouchableIcon
            isDisabled
            icon={MoreIcon}
            accessibilityLabel="learning_tutorial_screen_actions_header_button"
          />
        </NavigationBarButtonsGroup>
      ),
    })
  }, [navigation])

  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled">
      <LearningTutorialView
        learningData={route.params.data}
        onFinishTutorial={() =>
          navigation.replace('Learning', { ...route.params, isPushAnimationDisabled: true })
        }
      />
    </BaseScreen>
  )
}
