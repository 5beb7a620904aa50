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
import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { FannedCards } from './FannedCards'
import { Sparkles } from './Sparkles'

/** Welcomes users back after weeks of absence. */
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
    <BaseScreen background="card" safeAreaViewMode="disabled">
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.upper}>
          <FannedCards />
          <LinearGradient
            colors={[`${styles.lower.backgroundColor}00`, styles.lower.backgroundColor]}
            locations={[0, 0.77]}
            style={styles.fade}
          />
        </View>
        <View style={styles.lower}>
          <View style={[styles.face, avatarUrl && styles.raised]}>
            <Sparkles />
            {avatarUrl && (
              <AvatarView size="huge" name={name} avatarUrl={avatarUrl} avatarColor={avatarColor} />
            )}
          </View>
          <Text role="heading" aria-level={1} style={styles.title}>
            {isGuest || !name
              ? I18n.t('WelcomeBack_Title_No_Name')
              : I18n.t('WelcomeBack_Title_Name', { name })}
          </Text>
          <Text style={styles.body}>{I18n.t('WelcomeBack_Body')}</Text>
        </View>
      </ScrollView>
      <SafeAreaView edges={['left', 'bottom', 'right']} style={styles.footer}>
        <Button
          accessibilityLabel="get_started"
          title={I18n.t('WelcomeBack_CTA')}
          style={styles.button}
          onPress={() => navigation.replace('HomeRoot')}
        />
      </SafeAreaView>
    </BaseScreen>
  )
}

const createStyles = ({ colors, fonts, isTablet }: StyleContext) =>
  StyleSheet.create({
    content: { flexGrow: 1 },
    upper: {
      flexGrow: 1,
      justifyContent: 'flex-end',
      paddingTop: Spacing.Twelve,
      backgroundColor: colors.system.background,
      overflow: 'hidden',
    },
    fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 92 },
    lower: {
      flexGrow: 1,
      alignItems: 'center',
      paddingHorizontal: Spacing.Four,
      paddingBottom: Spacing.Four,
      backgroundColor: colors.system.surface,
    },
    face: { alignItems: 'center', justifyContent: 'center' },
    // Overlaps the cards above.
    raised: { marginTop: isTablet ? -100 : -48 },
    title: { ...fonts.heading.h2, marginTop: Spacing.Five, color: colors.text.primary, textAlign: 'center' },
    body: {
      ...fonts.paragraph.medium,
      maxWidth: 380,
      marginTop: Spacing.Two,
      color: colors.text.secondary,
      textAlign: 'center',
    },
    footer: { padding: Spacing.Four, backgroundColor: colors.system.surface },
    button: { width: '100%', maxWidth: 400, alignSelf: 'center' },
  })
