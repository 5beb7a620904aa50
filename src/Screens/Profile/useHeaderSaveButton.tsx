import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { SaveButton } from '@core/DesignSystem/Buttons/SaveButton/SaveButton'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import type { StackNavigationProp } from '@react-navigation/stack'
import { useLayoutEffect } from 'react'

type Saving = { isVisible: boolean; isSaving: boolean; onPress: () => void }

/** A save button in the header, while there are unsaved changes. */
export function useHeaderSaveButton(
  navigation: Pick<StackNavigationProp<HomeNavigatorParams>, 'setOptions'>,
  { isVisible, isSaving, onPress }: Saving,
) {
  const save = useLatestCallback(onPress)
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: isVisible
        ? () => (
            <NavigationBarButtonsGroup>
              <SaveButton isLoading={isSaving} onPress={save} />
            </NavigationBarButtonsGroup>
          )
        : undefined,
    })
  }, [navigation, isVisible, isSaving, save])
}
