import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { MoreIcon, SearchIcon } from '@core/DesignSystem/Icons/Glyphs'

type Props = {
  hasSearch: boolean
  isSearchDisabled: boolean
  onSearchPress: () => void
  onMorePress: () => void
}

export const DeckHeaderButtons = ({ hasSearch, isSearchDisabled, onSearchPress, onMorePress }: Props) => (
  <NavigationBarButtonsGroup>
    {hasSearch && (
      <NavigationBarTouchableIcon
        accessibilityLabel="deck_info_screen_deck_search_button"
        icon={SearchIcon}
        isDisabled={isSearchDisabled}
        onPress={onSearchPress}
      />
    )}
    <NavigationBarTouchableIcon
      accessibilityLabel="deck_info_screen_deck_options_button"
      icon={MoreIcon}
      onPress={onMorePress}
    />
  </NavigationBarButtonsGroup>
)
