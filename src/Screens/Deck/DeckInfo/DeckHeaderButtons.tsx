import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { MoreIcon, SearchIcon, ShareIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'

type Props = {
  hasSearch: boolean
  isSearchDisabled: boolean
  onSearchPress: () => void
  /** Undefined if the deck cannot be shared. */
  onSharePress?: () => void
  onMorePress: () => void
}

export const DeckHeaderButtons = (props: Props) => (
  <NavigationBarButtonsGroup>
    {props.hasSearch && (
      <NavigationBarTouchableIcon
        accessibilityLabel="deck_info_screen_deck_search_button"
        spokenName={CoreI18n.t('DeckInfo_Cards_SearchPlaceholder')}
        icon={SearchIcon}
        isDisabled={props.isSearchDisabled}
        onPress={props.onSearchPress}
      />
    )}
    {props.onSharePress && (
      <NavigationBarTouchableIcon
        accessibilityLabel="deck_info_screen_deck_share_button"
        spokenName={CoreI18n.t('Common_Share')}
        icon={ShareIcon}
        onPress={props.onSharePress}
      />
    )}
    <NavigationBarTouchableIcon
      accessibilityLabel="deck_info_screen_deck_options_button"
      spokenName={CoreI18n.t('Common_more')}
      icon={MoreIcon}
      onPress={props.onMorePress}
    />
  </NavigationBarButtonsGroup>
)
