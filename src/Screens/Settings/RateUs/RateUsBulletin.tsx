import { I18n } from '@app/Localisation/I18n'
import { Config } from '@core/Config/Config'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { RateUsForm } from './RateUsForm'

type Props = { isVisible: boolean; onClose: () => void }

/** Each opening begins with an empty form: a closed sheet keeps no content. */
export const RateUsBulletin = ({ isVisible, onClose }: Props) => (
  <Bulletin
    isVisible={isVisible}
    onClose={onClose}
    title={I18n.t('RateUsBulletin_Title', { appName: Config.appName })}
    withScrollView
    // Neither a touch beside the sheet nor a swipe may cost what has been written.
    isBackdropTouchableDisabled
    isSwipeDisabled
  >
    <RateUsForm onSent={onClose} />
  </Bulletin>
)
