import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { PlaceholderView } from '../PlaceholderView/PlaceholderView'

type Props = { icon: IconComponent; title: string; onLeave: () => void }

/** In the place of a deck or a folder that was deleted on another device, or is no longer shared with the user. */
export const UnavailableView = ({ icon: Icon, title, onLeave }: Props) => (
  <PlaceholderView
    role="alert"
    picture={<Icon size={48} colorToken="system.onSurfaceSecondary" />}
    text={title}
    button={{
      accessibilityLabel: 'unavailable_view_leave_button',
      title: CoreI18n.t('Common_GotIt'),
      onPress: onLeave,
    }}
    buttonWidth={180}
  />
)
