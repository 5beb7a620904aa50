import { TextWithIcon } from '@core/Components/Library/Common/TextWithIcon'
import { AvatarView } from '@core/Components/Profile/AvatarView/AvatarView'
import { SocialTag } from '@core/Components/Profile/SocialLinks/SocialTag'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { EditIcon, StarFilledIcon, StudyIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { formatNumber } from '@core/Localisation/formatNumber'
import type { AvatarColor } from '@core/Models/Avatar'
import type { SocialLink } from '@core/Models/SocialLink'
import { openURL } from '@core/Services/Links/openURL'
import { StyleSheet, View } from 'react-native'

type Props = {
  name: string
  username: string
  avatarColor: AvatarColor
  avatarUrl?: string | null
  about?: string | null
  rating?: number
  ratingsCount?: number
  studiersCount?: number
  socialLinks: readonly SocialLink[]
  onEditProfilePress?: () => void
}

/** The header of a user's profile, as others see it. */
export function UserProfileView(props: Props) {
  const { name, username, about, rating, ratingsCount = 0, studiersCount, socialLinks } = props
  const { onEditProfilePress } = props
  const styles = useStyles(createProfileStyles)
  const { isPhone } = useStyleContext()
  const editButton = onEditProfilePress && (
    <Button
      type="outlined"
      size="small"
      shape="rounded"
      icon={isPhone ? undefined : EditIcon}
      title={CoreI18n.t('EditProfile_buttonTitle')}
      accessibilityLabel="Edit public profile"
      style={styles.edit}
      onPress={onEditProfilePress}
    />
  )
  return (
    <View style={styles.profile}>
      <View style={styles.header}>
        <AvatarView
          name={name}
          avatarColor={props.avatarColor}
          avatarUrl={props.avatarUrl}
          size={isPhone ? 'large' : 'extraLarge'}
        />
        <View style={styles.texts}>
          <Text role="heading" aria-level={1} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.username}>{`@${username}`}</Text>
          {!!(rating || studiersCount) && (
            <View style={styles.figures}>
              {!!rating && (
                <View style={styles.rating}>
                  <StarFilledIcon size={16} colorToken="colors.orange" />
                  <Text style={styles.figure}>{formatNumber(rating)}</Text>
                  <Text style={styles.username}>{`(${ratingsCount})`}</Text>
                </View>
              )}
              {!!studiersCount && (
                <TextWithIcon
                  icon={StudyIcon}
                  label={CoreI18n.t('Deck_preview_studiers', { studiersCount })}
                  labelColorToken="text.primary"
                />
              )}
            </View>
          )}
        </View>
        {!isPhone && editButton}
      </View>
      {!!about && <Text style={styles.about}>{about}</Text>}
      {socialLinks.length > 0 && (
        <View style={styles.links}>
          {socialLinks.map(({ id, displayName, linkData, provider, icon64Url, publicLink }) => (
            <SocialTag
              key={id}
              label={displayName || linkData}
              provider={provider}
              iconUrl={icon64Url}
              onPress={() => openURL(publicLink)}
            />
          ))}
        </View>
      )}
      {isPhone && editButton}
    </View>
  )
}

export const createProfileStyles = ({ colors, fonts, isPhone }: StyleContext) =>
  StyleSheet.create({
    profile: {
      gap: Spacing.Four,
      ...(!isPhone && {
        padding: Spacing.Five,
        borderRadius: Radius.XXL,
        backgroundColor: colors.system.surface,
      }),
    },
    header: {
      flexDirection: 'row',
      // In narrow windows the name wraps below the photo, and the button below the name.
      flexWrap: isPhone ? 'nowrap' : 'wrap',
      alignItems: 'center',
      gap: isPhone ? Spacing.Three : Spacing.Five,
    },
    texts: { flex: 1, minWidth: 180, gap: Spacing.One },
    name: { ...fonts.heading.h2, color: colors.text.primary },
    username: { ...fonts.caption.medium, color: colors.text.secondary },
    figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.Three, rowGap: Spacing.One },
    rating: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
    figure: { ...fonts.caption.medium, color: colors.text.primary },
    about: { ...fonts.paragraph.small, color: colors.text.primary },
    links: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.Two },
    edit: isPhone ? { marginTop: Spacing.Two } : { alignSelf: 'flex-start', maxWidth: '100%' },
  })
