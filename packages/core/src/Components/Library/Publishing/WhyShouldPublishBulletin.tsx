import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'
import { AcademicHatIcon, HeartsIcon, RocketIcon } from './Pictures'

const BLOCKS = [
  { number: 1, Picture: RocketIcon },
  { number: 2, Picture: HeartsIcon },
  { number: 3, Picture: AcademicHatIcon },
] as const

/** Three reasons to publish a deck. */
export function WhyShouldPublishBulletin({
  isVisible,
  onClose,
}: {
  isVisible: boolean
  onClose: () => void
}) {
  const styles = useStyles(createStyles)
  return (
    <Bulletin
      isVisible={isVisible}
      title={CoreI18n.t('WhyShouldPublishDeckBulletin_title')}
      onClose={onClose}
      withScrollView
    >
      <View style={styles.blocks}>
        {BLOCKS.map(({ number, Picture }) => (
          <View key={number} style={styles.block}>
            <View style={styles.row}>
              <Picture />
              <Text style={styles.title}>
                {CoreI18n.t(`WhyShouldPublishDeckBulletin_block_${number}_title`)}
              </Text>
            </View>
            <Text style={styles.text}>
              {CoreI18n.t(`WhyShouldPublishDeckBulletin_block_${number}_description`)}
            </Text>
          </View>
        ))}
      </View>
    </Bulletin>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    blocks: { gap: Spacing.Six, padding: Spacing.Four },
    block: { gap: Spacing.One },
    row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    title: { ...fonts.heading.h4, flex: 1, color: colors.text.primary },
    text: { ...fonts.paragraph.small, color: colors.text.secondary },
  })
