import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { SearchIcon } from '@core/DesignSystem/Icons/Glyphs'

type Props = { isDisabled: boolean; onPress: () => void }

export function NavigationBarSearchButton(props: Props) {
  return (
    <NavigationBarButtonsGroup>
      <NavigationBarTouchableIcon
        accessibilityLabel="deck_info_screen_deck_search_button"
        icon={SearchIcon}
        {...props}
      />
    </NavigationBarButtonsGroup>
  )
}
