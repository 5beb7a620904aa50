import { DebugEntry, DebugTapArea } from '@app/App/Navigation/DebugTools'
import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { Wrapped24Entry } from '@core/Components/Wrapped24/Wrapped24Entry'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_ANDROID } from '@core/Platform/Flags'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import { StyleSheet, View } from 'react-native'
import { ApplicationInfo } from './ApplicationInfo'
import { GetStartedBanner } from './Banner/GetStartedBanner'
import { WebPromoBanner } from './Banner/WebPromoBanner'
import { Communities } from './HelpCenter/Communities'
import { AccountSection } from './Sections/AccountSection'
import { GeneralSection } from './Sections/GeneralSection'
import { OtherSection } from './Sections/OtherSection'

export function SettingsScreen() {
  const isGuest = useIsUserGuest()
  const home = useHomeNavigation()
  return (
    <DebugTapArea style={styles.screen}>
      <BaseScreen background="gray" withTabletWrapper safeAreaViewMode="disabled">
        <ScrollView
          contentPaddingMode="all"
          horizontalContentPaddingCondition="nonTablet"
          isSafeAreaInsetsDisabled
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <View style={styles.group}>
            <Wrapped24Entry placement="settings" onPress={() => home.navigate('Wrapped24')} />
            {isGuest ? <GetStartedBanner /> : <AccountSection />}
            <GeneralSection />
            <OtherSection />
            <DebugEntry place="settings" />
          </View>
          <View style={styles.group}>
            {IS_ANDROID && <WebPromoBanner />}
            <Communities placement="settings" />
            <ApplicationInfo />
          </View>
        </ScrollView>
      </BaseScreen>
    </DebugTapArea>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: {
    justifyContent: 'space-between',
    gap: Spacing.Four,
    width: '100%',
    maxWidth: WEB_MAX_CONTENT_WIDTH,
    alignSelf: 'center',
  },
  group: { gap: Spacing.Four },
})
