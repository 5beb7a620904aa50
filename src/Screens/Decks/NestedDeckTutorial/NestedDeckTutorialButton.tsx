import { I18n } from '@app/Localisation/I18n'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useIsVisible } from '@core/DesignSystem/Hooks/useIsVisible'
import { InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import { NestedDeckTutorialBulletin } from './NestedDeckTutorialBulletin'

/** For the title of a sheet. The tutorial opens above it. */
export function NestedDeckTutorialButton() {
  const [isVisible, { show, hide }] = useIsVisible()
  return (
    <>
      <TouchableIcon
        accessibilityLabel="move_deck_view_header_info_button"
        spokenName={I18n.t('NestedDeckTutorialHeader_Title')}
        icon={InfoIcon}
        onPress={show}
      />
      <NestedDeckTutorialBulletin isVisible={isVisible} onClose={hide} />
    </>
  )
}
