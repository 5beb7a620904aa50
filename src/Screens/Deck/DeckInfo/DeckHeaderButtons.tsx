import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { MoreIcon, SearchIcon, ShareIcon } from '@core/DesignSystem/Icons/Glyphs'

type Props = {
  hasSearch: boolean
  isSearchDisabled: boolean
  onSearchPress: () => void
  /** Without it the deck can't be shared. */
  onSharePress?: () => void
  onMorePress: () => void
}

export const DeckHeaderButtons = (props: Props) => (
  <NavigationBarButtonsGroup>
    {props.hasSearch && (
      <NavigationBarTouchableIcon
        accessibilityLabel="deck_info_screen_deck_search_button"
        icon={SearchIcon}
        isDisabled={props.isSearchDisabled}
        onPress={props.onSearchPress}
      />
    )}
    {props.onSharePress && (
      <NavigationBarTouchableIcon
        accessibilityLabel="deck_info_screen_deck_share_button"
        icon={ShareIcon}
        onPress={props.onSharePress}
      />
    )}
    <NavigationBarTouchableIcon
      accessibilityLabel="deck_info_screen_deck_options_button"
      icon={MoreIcon}
      onPress={props.onMorePress}
    />
  </NavigationBarButtonsGroup>
)
