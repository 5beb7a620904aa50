import { I18n } from '@app/Localisation/I18n'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import {
  FacebookIcon,
  InstagramIcon,
  RedditIcon,
  TikTokIcon,
  YoutubeIcon,
} from '@core/DesignSystem/Icons/Brands/Brands'
import { ValidatedIcon } from '@core/DesignSystem/Icons/ValidatedIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { openURL } from '@core/Services/Links/openURL'
import { useRemoteConfigJSON } from '@core/Services/RemoteConfig/useRemoteConfigValue'
import { StyleSheet, View } from 'react-native'

const COMMUNITIES = [
  { key: 'instagram', name: 'Instagram', icon: InstagramIcon },
  { key: 'tikTok', name: 'TikTok', icon: TikTokIcon },
  { key: 'youtube', name: 'YouTube', icon: YoutubeIcon },
  { key: 'facebook', name: 'Facebook', icon: FacebookIcon },
  { key: 'reddit', name: 'Reddit', icon: RedditIcon },
] as const

/** Communities of users. Only those with an address are shown. */
export function Communities({ placement }: { placement: 'help_center' | 'settings' }) {
  const styles = useStyles(createStyles)
  const addresses = useRemoteConfigJSON('socialMediaLinks')
  const communities = COMMUNITIES.flatMap(community => {
    const address = addresses?.[community.key]
    return address ? [{ ...community, address }] : []
  })
  if (communities.length === 0) return null
  return (
    <View style={styles.communities}>
      <Text style={styles.title}>{I18n.t('Communities_Follow_us')}</Text>
      <View style={styles.buttons}>
        {communities.map(({ key, name, icon, address }) => {
          const community = key.toLowerCase()
          return (
            <TouchableOpacity
              key={key}
              role="link"
              aria-label={name}
              accessibilityLabel={`communities_community_button ${community}`}
              hitSlop={Spacing.Two}
              onPress={() => {
                AppAnalytics.getInstance().logEvent('press_community_logo', { placement, community })
                openURL(address)
              }}
            >
              <ValidatedIcon icon={icon} size={32} />
            </TouchableOpacity>
          )
        })}
      </View>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    communities: { alignItems: 'center', gap: Spacing.Three },
    title: { ...fonts.caption.medium, color: colors.text.secondary },
    buttons: { flexDirection: 'row', gap: Spacing.Four },
  })
