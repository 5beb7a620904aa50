import { Cell } from '@core/Components/Common/Cell/Cell'
import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { AppleIcon } from '@core/DesignSystem/Icons/Brands/Brands'
import { GoogleIcon } from '@core/DesignSystem/Icons/Brands/GoogleIcon'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { SocialAccountProvider } from '@core/Models/User'
import { IS_ANDROID } from '@core/Platform/Flags'
import { selectConnectedSocialProviders } from '@core/Store/Auth/AuthSelectors'
import { useConnectSocialProvider } from '@core/Store/Auth/hooks/useConnectSocialProvider'
import { useDisconnectSocialProvider } from '@core/Store/Auth/hooks/useDisconnectSocialProvider'
import { useLoadConnectedSocialProviders } from '@core/Store/Auth/hooks/useLoadConnectedSocialProviders'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { Fragment, useState } from 'react'
import { View } from 'react-native'

const PROVIDERS = [
  { provider: SocialAccountProvider.Apple, titleKey: 'Common_Apple', icon: AppleIcon },
  { provider: SocialAccountProvider.Google, titleKey: 'Common_Google', icon: GoogleIcon },
] as const

/** The outside sign-ins that lead to this account. One is changed at a time. */
export function SocialAccountsSection() {
  useLoadConnectedSocialProviders()
  const connected = useAppSelector(selectConnectedSocialProviders)
  const { connectSocialProvider } = useConnectSocialProvider()
  const { disconnectSocialProvider } = useDisconnectSocialProvider()
  const [changing, setChanging] = useState<SocialAccountProvider>()

  const finish = (error?: Error) => {
    setChanging(undefined)
    if (error) Alert.showError(error)
  }
  const connect = (provider: SocialAccountProvider) =>
    connectSocialProvider(provider, () => setChanging(provider), finish)
  const disconnect = (provider: SocialAccountProvider) => {
    setChanging(provider)
    disconnectSocialProvider(provider, finish)
  }

  const renderButton = (provider: SocialAccountProvider) => {
    if (!connected) return <ActivityIndicator size="small" withNoPaddings />
    const isConnected = connected.includes(provider)
    // Android has no sign-in with Apple.
    const isImpossible = !isConnected && provider === SocialAccountProvider.Apple && IS_ANDROID
    return (
      <Button
        type={isConnected ? 'outlined' : 'primary'}
        size="small"
        shape="rounded"
        accessibilityLabel={`${isConnected ? 'disconnect' : 'connect'}_${provider}`}
        title={CoreI18n.t(isConnected ? 'Common_Disconnect' : 'Common_Connect')}
        isDisabled={changing !== undefined || isImpossible}
        isLoading={changing === provider}
        style={{ alignSelf: 'center' }}
        onPress={() => (isConnected ? disconnect : connect)(provider)}
      />
    )
  }
  return (
    <View>
      <SectionTitle
        title={CoreI18n.t('AccountSettings_SocialAccounts_Title')}
        style={{ marginHorizontal: 0 }}
      />
      {PROVIDERS.map(({ provider, titleKey, icon }, index) => (
        <Fragment key={provider}>
          {index > 0 && <Separator />}
          <Cell
            title={CoreI18n.t(titleKey)}
            icon={icon}
            accessibilityLabel={provider}
            horizontalLayoutMode="none"
            rightView={renderButton(provider)}
          />
        </Fragment>
      ))}
    </View>
  )
}
