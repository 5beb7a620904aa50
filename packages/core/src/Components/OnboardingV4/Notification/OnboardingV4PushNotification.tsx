import { Text } from '@core/DesignSystem/Text/Text'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { TavoAppIcon } from '../Icons/OnboardingV4Icons'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { createStyles } from './createStyles'

type Props = { title: string; body: string; time?: string }

/** A sample notification. */
export function OnboardingV4PushNotification({ title, body, time }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  return (
    <View style={styles.notification}>
      <TavoAppIcon size={48} />
      <View style={styles.message}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={styles.subject}>
            {title}
          </Text>
          <Text style={styles.time}>{time ?? CoreI18n.t('OnboardingV4_PushNotification_now')}</Text>
        </View>
        <Text style={styles.body}>{body}</Text>
      </View>
    </View>
  )
}
