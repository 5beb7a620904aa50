import { HeaderCloseButton } from '@app/App/Navigation/HeaderCloseButton'
import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useScreenTitle } from '@app/App/Navigation/useScreenTitle'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { LearningTutorialView } from '@core/Components/Learning/Tutorial/LearningTutorialView'
import { MoreIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { StackScreenProps } from '@react-navigation/stack'
import { useLayoutEffect } from 'react'
import { useOpenSession } from './useOpenSession'

/** Comes before the first session on a device. */
export default function LearningTutorialScreen({
  navigation,
  route,
}: StackScreenProps<HomeNavigatorParams, 'LearningTutorial'>) {
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => (
        <HeaderCloseButton
          accessibilityLabel="learning_tutorial_screen_close_button"
          onPress={navigation.goBack}
        />
      ),
      headerRight: () => (
        <NavigationBarButtonsGroup>
          <NavigationBarTouchableIcon
            isDisabled
            icon={MoreIcon}
            accessibilityLabel="learning_tutorial_screen_actions_header_button"
            spokenName={CoreI18n.t('Common_more')}
          />
        </NavigationBarButtonsGroup>
      ),
    })
  }, [navigation])

  const { deckId } = route.params
  const { session } = useOpenSession(deckId, navigation.goBack)
  useScreenTitle(CoreI18n.t('LearningTutorial_Front_title'))
  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled">
      {session ? (
        <LearningTutorialView
          learningData={session.data}
          onFinishTutorial={() => navigation.replace('Learning', { deckId, isPushAnimationDisabled: true })}
        />
      ) : (
        <CenteredActivityIndicator />
      )}
    </BaseScreen>
  )
}
