import { CloseButton } from '@core/DesignSystem/Buttons/CloseButton/CloseButton'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogOnceOnMount } from '@core/Services/Analytics/hooks/useLogOnceOnMount'
import { useIsExperimentEnabled } from '@core/Services/Experiments/useIsExperimentEnabled'
import { usePersistedBooleanState } from '@core/Storage/hooks/usePersistedState'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { StyleSheet, View } from 'react-native'
import Svg, { Rect } from 'react-native-svg'

/** Lines of text, one of them selected. */
function SelectionImage() {
  const { colors } = useTheme()
  return (
    <Svg width={96} height={48} viewBox="0 0 96 48">
      <Rect x={4} y={6} width={70} height={6} rx={3} fill={colors.surface.surface4} />
      <Rect x={2} y={18} width={60} height={12} rx={3} fill={colors.system.backgroundPrimaryLight} />
      <Rect x={6} y={21} width={52} height={6} rx={3} fill={colors.system.primary} />
      <Rect x={4} y={36} width={40} height={6} rx={3} fill={colors.surface.surface4} />
    </Svg>
  )
}

function Banner({ onClose }: { onClose: () => void }) {
  const styles = useStyles(createStyles)
  useLogOnceOnMount('view_select_and_search_banner')
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Text style={styles.title}>{CoreI18n.t('SearchImage_banner_title')}</Text>
        <Text style={styles.description}>{CoreI18n.t('SearchImage_banner_description')}</Text>
      </View>
      <View style={styles.side}>
        <CloseButton accessibilityLabel="search_image_banner_close" onPress={onClose} />
        <SelectionImage />
      </View>
    </View>
  )
}

/** Suggests selecting a few words, which find more pictures than the whole text. */
export function SearchImageBanner() {
  const isOffered = useIsExperimentEnabled('select_and_search_banner')
  const [wasShown] = usePersistedBooleanState(SyncStorageKey.isImageSearchBannerWasShown, false)
  const [wasClosed, setWasClosed] = usePersistedBooleanState(
    SyncStorageKey.isImageSearchBannerWasClosed,
    false,
  )
  return isOffered && wasShown && !wasClosed ? <Banner onClose={() => setWasClosed(true)} /> : null
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      gap: Spacing.Three,
      marginTop: Spacing.Three,
      padding: Spacing.Three,
      borderWidth: 1,
      borderColor: colors.elements.outline,
      borderRadius: Radius.M,
    },
    texts: { flex: 1, gap: Spacing.One },
    title: { ...fonts.heading.h4, color: colors.text.primary },
    description: { ...fonts.paragraph.small, color: colors.text.secondary },
    side: { alignItems: 'flex-end', justifyContent: 'space-between' },
  })
