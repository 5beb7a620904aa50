import { Cell } from '@core/Components/Common/Cell/Cell'
import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { AppleIcon } from '@core/DesignSystem/Icons/Brands/Brands'
import { GoogleIcon } from '@core/DesignSystem/Icons/Brands/GoogleIcon'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { SocialAccountProvider } from '@core/Models/User'
import { AppleSignIn } from '@core/Platform/AppleSignIn'
import { GoogleSignIn } from '@core/Platform/GoogleSignIn'
import { selectConnectedSocialProviders, selectSocialProvidersFailure } from '@core/Store/Auth/AuthSelectors'
import { useConnectSocialProvider } from '@core/Store/Auth/hooks/useConnectSocialProvider'
import { useDisconnectSocialProvider } from '@core/Store/Auth/hooks/useDisconnectSocialProvider'
import { useLoadConnectedSocialProviders } from '@core/Store/Auth/hooks/useLoadConnectedSocialProviders'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { Fragment, useState } from 'react'
import { View } from 'react-native'

const PROVIDERS = [
  { provider: SocialAccountProvider.Apple, titleKey: 'Common_Apple', icon: AppleIcon, signIn: AppleSignIn },
  {
    provider: SocialAccountProvider.Google,
    titleKey: 'Common_Google',
    icon: GoogleIcon,
    signIn: GoogleSignIn,
  },
] as const

/** The linked sign-in providers. Only one can change at a time. */
export function SocialAccountsSection() {
  const { loadConnectedSocialProviders } = useLoadConnectedSocialProviders()
  const connected = useAppSelector(selectConnectedSocialProviders)
  const failure = useAppSelector(selectSocialProvidersFailure)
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

  // Providers linked on other devices can be unlinked here too.
  const providers = PROVIDERS.filter(
    ({ provider, signIn }) => signIn.isAvailable || connected?.includes(provider),
  )
  if (providers.length === 0) return null

  const renderButton = (provider: SocialAccountProvider) => {
    if (!connected) return <ActivityIndicator size="small" withNoPaddings />
    const isConnected = connected.includes(provider)
    return (
      <Button
        type={isConnected ? 'outlined' : 'primary'}
        size="small"
        shape="rounded"
        accessibilityLabel={`${isConnected ? 'disconnect' : 'connect'}_${provider}`}
        title={CoreI18n.t(isConnected ? 'Common_Disconnect' : 'Common_Connect')}
        isDisabled={changing !== undefined}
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
      {!connected && failure ? (
        <LoadingError error={failure.error} onTryAgain={loadConnectedSocialProviders} />
      ) : (
        providers.map((item, index) => (
          <Fragment key={item.provider}>
            {index > 0 && <Separator />}
            <Cell
              title={CoreI18n.t(item.titleKey)}
              icon={item.icon}
              accessibilityLabel={item.provider}
              horizontalLayoutMode="none"
              isLabel
              isDisabled={false}
              rightView={renderButton(item.provider)}
            />
          </Fragment>
        ))
      )}
    </View>
  )
}
