import { I18n } from '@app/Localisation/I18n'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { NoInternetIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { SlideIn } from '@core/DesignSystem/SlideIn/SlideIn'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { useSpokenStatus } from '@core/Platform/ScreenReader'
import { useIsInternetConnected } from '@core/Services/Connectivity/useIsInternetConnected'
import { StyleSheet, View } from 'react-native'

const NO_CONNECTION_HEIGHT = 24

function NoConnectionView() {
  const styles = useStyles(createStyles)
  const { top } = useSafeAreaInsets()
  const title = I18n.t('NoConnection_title')
  useSpokenStatus(title)
  return (
    <View style={[styles.container, { paddingTop: top }]} role="status">
      <View style={styles.row}>
        <NoInternetIcon size={16} />
        <Text style={styles.title}>{title}</Text>
      </View>
    </View>
  )
}

/** Shows a line above the app while there is no connection. */
export function NoConnectionViewPresenter() {
  const isVisible = !useIsInternetConnected()
  return (
    <>
      <SlideIn isVisible={isVisible} direction="vertical">
        <View style={{ height: NO_CONNECTION_HEIGHT }} />
      </SlideIn>
      <SlideIn isVisible={isVisible} direction="vertical" containerStyle={styles.banner}>
        <NoConnectionView />
      </SlideIn>
    </>
  )
}

const styles = StyleSheet.create({
  banner: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: ZIndex.three },
})

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { backgroundColor: colors.system.background },
    row: {
      height: NO_CONNECTION_HEIGHT,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: Spacing.One,
    },
    title: { ...fonts.caption.medium, color: colors.text.primary },
  })
