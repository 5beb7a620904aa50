import { I18n } from '@app/Localisation/I18n'
import { FullScreenBulletin } from '@core/Components/Common/FullScreenBulletin/FullScreenBulletin'
import { Story } from './Story'

type Props = { isVisible: boolean; onClose: () => void }

/** Each opening starts with the first slide, since closed sheets unmount their content. */
export const NestedDeckTutorialBulletin = ({ isVisible, onClose }: Props) => (
  <FullScreenBulletin
    accessibilityLabel={I18n.t('NestedDeckTutorialHeader_Title')}
    isVisible={isVisible}
    onClose={onClose}
    isHeaderHidden
    isSwipeEnabled
  >
    <Story isPlaying={isVisible} onEnd={onClose} />
  </FullScreenBulletin>
)
