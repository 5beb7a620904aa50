import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { StudyOfflineOnlyFromMainDeckIcon } from '../Pictures/StudyOfflineOnlyFromMainDeckIcon'
import { createMessageStyles } from './createMessageStyles'

type Props = { rootDeckName: string; onRootDeckNamePress: () => void }

export function StudyOfflineOnlyFromMainDeckView({ rootDeckName, onRootDeckNamePress }: Props) {
  const styles = useStyles(createMessageStyles)
  return (
    <View style={styles.container}>
      <StudyOfflineOnlyFromMainDeckIcon />
      <Text style={styles.text}>
        {CoreI18n.t('DeckInfo_General_CardsForToday_StudyOfflineOnlyFromMainDeck_Title')}
      </Text>
      <Text style={styles.link} onPress={onRootDeckNamePress}>
        {rootDeckName}
      </Text>
    </View>
  )
}
