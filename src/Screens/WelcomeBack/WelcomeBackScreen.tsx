import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { I18n } from '@app/Localisation/I18n'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { AvatarView } from '@core/Components/Profile/AvatarView/AvatarView'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import {
  selectUserAvatarColor,
  selectUserAvatarUrl,
  selectUserFirstName,
  selectUserIsGuest,
} from '@core/Store/Auth/AuthSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import type { StackScreenProps } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import { FannedCards } from './FannedCards'

/** For people who have not been here for weeks. */
export default function WelcomeBackScreen({
  navigation,
}: StackScreenProps<HomeNavigatorParams, 'WelcomeBack'>) {
  useLogEventOnMount('view_welcome_back_screen')
  const styles = useStyles(createStyles)
  const isGuest = useAppSelector(selectUserIsGuest)
  const name = useAppSelector(selectUserFirstName)
  const avatarUrl = useAppSelector(selectUserAvatarUrl)
  const avatarColor = useAppSelector(selectUserAvatarColor)
  return (
    <BaseScreen background="card">
      <View style={styles.screen}>
        <View style={styles.greeting}>
          <FannedCards />
          {avatarUrl && (
            <AvatarView size="huge" name={name} avatarUrl={avatarUrl} avatarColor={avatarColor} />
          )}
          <Text role="heading" aria-level={1} style={styles.title}>
            {isGuest || !name
              ? I18n.t('WelcomeBack_Title_No_Name')
              : I18n.t('WelcomeBack_Title_Name', { name })}
          </Text>
          <Text style={styles.body}>{I18n.t('WelcomeBack_Body')}</Text>
        </View>
        <Button
          accessibilityLabel="get_started"
          title={I18n.t('WelcomeBack_CTA')}
          style={styles.button}
          onPress={() => navigation.replace('HomeRoot')}
        />
      </View>
    </BaseScreen>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    screen: { flex: 1, padding: Spacing.Four, alignItems: 'center' },
    greeting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.Four },
    title: { ...fonts.heading.h2, color: colors.text.primary, textAlign: 'center' },
    body: {
      ...fonts.paragraph.medium,
      maxWidth: 380,
      color: colors.text.secondary,
      textAlign: 'center',
    },
    button: { width: '100%', maxWidth: 400, alignSelf: 'center' },
  })
