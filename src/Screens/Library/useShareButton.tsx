import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { ShareIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { useCopyShareDeckLink } from '@core/Store/DeckSharing/hooks/useCopyShareDeckLink'
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'

/** Phones have the share button in the navigation bar, browsers beside the deck's name. */
export function useShareButton(sharingLink: string | undefined) {
  const navigation = useNavigation()
  const share = useCopyShareDeckLink()
  useLayoutEffect(() => {
    if (IS_WEB) return
    navigation.setOptions({
      headerRight: () => (
        <NavigationBarButtonsGroup>
          <NavigationBarTouchableIcon
            accessibilityLabel="deck_preview_screen_deck_share_button"
            spokenName={CoreI18n.t('Common_Share')}
            icon={ShareIcon}
            isDisabled={!sharingLink}
            onPress={() => share(sharingLink ?? '')}
          />
        </NavigationBarButtonsGroup>
      ),
    })
  }, [navigation, share, sharingLink])
}
