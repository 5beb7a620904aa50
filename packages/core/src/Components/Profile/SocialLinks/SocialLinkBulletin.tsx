import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { SocialLink } from '@core/Models/SocialLink'
import { SocialLinkForm } from './SocialLinkForm'

type Props = {
  isVisible: boolean
  onClose: () => void
  /** The link to edit. Without it, a new link is created. */
  data?: SocialLink
  onSaved: (link: SocialLink) => void
}

/** Each opening starts with an empty form, since closed sheets unmount their content. */
export const SocialLinkBulletin = makePresentable(function SocialLinkBulletin(props: Props) {
  const { isVisible, onClose, data, onSaved } = props
  return (
    <Bulletin
      isVisible={isVisible}
      onClose={onClose}
      title={CoreI18n.t('EditProfile_links_text')}
      webSize="large"
      withScrollView
    >
      <SocialLinkForm
        link={data}
        onSaved={link => {
          onSaved(link)
          onClose()
        }}
      />
    </Bulletin>
  )
})
