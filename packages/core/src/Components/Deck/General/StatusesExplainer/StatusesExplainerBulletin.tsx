import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { AlgorithmType } from '@core/Models/DeckEnums'
import { View } from 'react-native'
import { createStyles } from './createStyles'
import { getStatuses } from './getStatuses'

type Props = { isVisible: boolean; onClose: () => void; data?: undefined; algorithmType: AlgorithmType }

export const StatusesExplainerBulletin = makePresentable(function StatusesExplainerBulletin(props: Props) {
  const styles = useStyles(createStyles)
  return (
    <Bulletin
      isVisible={props.isVisible}
      onClose={props.onClose}
      title={CoreI18n.t('DeckInfo_General_StatusesExplainer_title')}
      withScrollView
      contentStyle={styles.list}
    >
      {getStatuses(props.algorithmType).map(({ icon: Icon, colorToken, titleKey, descriptionKey }) => (
        <View key={titleKey} style={styles.row}>
          <View style={styles.icon}>
            <Icon colorToken={colorToken} />
          </View>
          <View style={styles.texts}>
            <Text style={styles.title}>{CoreI18n.t(titleKey)}</Text>
            <Text style={styles.description}>{CoreI18n.t(descriptionKey)}</Text>
          </View>
        </View>
      ))}
    </Bulletin>
  )
})
