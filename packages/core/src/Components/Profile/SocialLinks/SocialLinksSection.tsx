import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { AddIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { Titled } from '@core/DesignSystem/Titled/Titled'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { SocialLink } from '@core/Models/SocialLink'
import { useOwnSocialLinks } from '@core/Store/SocialLinks/useOwnSocialLinks'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { SocialLinkBulletin } from './SocialLinkBulletin'
import { SocialTag } from './SocialTag'

export function SocialLinksSection() {
  const { links, saveLink, deleteLink } = useOwnSocialLinks()
  const bulletinRef = useRef<PresentableHandle<SocialLink>>(null)
  return (
    <Titled title={CoreI18n.t('EditProfile_links_text')}>
      <View style={styles.links}>
        {links.map(link => (
          <SocialTag
            key={link.id}
            label={link.displayName || link.linkData}
            provider={link.provider}
            iconUrl={link.icon64Url}
            onPress={() => bulletinRef.current?.show(link)}
            onDelete={() => deleteLink(link.id)}
          />
        ))}
        <Button
          type="outlined"
          size="small"
          shape="rounded"
          icon={AddIcon}
          accessibilityLabel="add_social_link_button"
          title={CoreI18n.t('EditProfile_links_add_text')}
          style={styles.add}
          onPress={() => bulletinRef.current?.show()}
        />
      </View>
      <SocialLinkBulletin ref={bulletinRef} onSaved={saveLink} />
    </Titled>
  )
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.Two },
  add: { alignSelf: 'auto' },
})
