import { SlideIn } from '@core/DesignSystem/SlideIn/SlideIn'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { useIsInternetConnected } from '@core/Services/Connectivity/useIsInternetConnected'
import { StyleSheet, View } from 'react-native'
import { NO_CONNECTION_HEIGHT, NoConnectionView } from './NoConnectionView'

/** Moves the whole app down by one line, and writes into it that there is no connection. */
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
