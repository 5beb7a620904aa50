import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import {
  CardsToStudyIcon,
  FreezeIcon,
  RestartIcon,
  StudyIcon,
  TimeIcon,
} from '@core/DesignSystem/Icons/Glyphs'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ColorToken } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { StyleSheet, View } from 'react-native'

type Status = {
  icon: IconComponent
  colorToken: ColorToken
  titleKey: CorePlainKey
  descriptionKey: CorePlainKey
}

const NOT_STUDIED: Status = {
  icon: CardsToStudyIcon,
  colorToken: 'system.onSurfaceSecondary',
  titleKey: 'DeckInfo_General_StatusesExplainer_notStudied',
  descriptionKey: 'DeckInfo_General_StatusesExplainer_notStudied_description',
}
const FROZEN: Status = {
  icon: FreezeIcon,
  colorToken: 'system.error',
  titleKey: 'DeckInfo_General_StatusesExplainer_frozen',
  descriptionKey: 'DeckInfo_General_StatusesExplainer_frozen_description',
}

const SPACED_REPETITION_STATUSES: readonly Status[] = [
  NOT_STUDIED,
  {
    icon: RestartIcon,
    colorToken: 'colors.green',
    titleKey: 'DeckInfo_General_StatusesExplainer_learning',
    descriptionKey: 'DeckInfo_General_StatusesExplainer_learning_description',
  },
  {
    icon: StudyIcon,
    colorToken: 'colors.blue',
    titleKey: 'DeckInfo_General_StatusesExplainer_mastered',
    descriptionKey: 'DeckInfo_General_StatusesExplainer_mastered_description',
  },
  FROZEN,
]

const SPEED_LEARNING_STATUSES: readonly Status[] = [
  NOT_STUDIED,
  {
    icon: TimeIcon,
    colorToken: 'colors.orange',
    titleKey: 'DeckInfo_General_StatusesExplainer_notQuite',
    descriptionKey: 'DeckInfo_General_StatusesExplainer_notQuite_description',
  },
  {
    icon: StudyIcon,
    colorToken: 'colors.green',
    titleKey: 'DeckInfo_General_StatusesExplainer_gotIt',
    descriptionKey: 'DeckInfo_General_StatusesExplainer_gotIt_description',
  },
  FROZEN,
]

const getStatuses = (algorithmType: AlgorithmType) =>
  algorithmType === AlgorithmType.spacedRepetition ? SPACED_REPETITION_STATUSES : SPEED_LEARNING_STATUSES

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

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    list: { gap: Spacing.Six },
    row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Three },
    icon: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.M,
      backgroundColor: colors.system.background,
    },
    texts: { flex: 1, gap: Spacing.One },
    title: { ...fonts.heading.h4, color: colors.text.primary },
    description: { ...fonts.paragraph.small, color: colors.text.secondary },
  })
