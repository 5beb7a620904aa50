import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { WebPage } from '@core/Platform/WebPage'
import type { WebPageHandle } from '@core/Platform/WebPage/types'
import type { StackScreenProps } from '@react-navigation/stack'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** Shows a web page after it has loaded completely. */
export default function WebViewScreen({ route }: StackScreenProps<HomeNavigatorParams, 'WebView'>) {
  const { url } = route.params
  const [state, setState] = useState<'loading' | 'success' | 'failed'>('loading')
  const page = useRef<WebPageHandle>(null)

  return (
    <BaseScreen safeAreaViewMode="disabled">
      <View style={[StyleSheet.absoluteFill, { opacity: state === 'success' ? 1 : 0 }]}>
        <WebPage
          ref={page}
          url={url}
          onStart={() => setState('loading')}
          onSuccess={() => setState('success')}
          onFail={() => setState('failed')}
        />
      </View>
      {state === 'loading' && <CenteredActivityIndicator />}
      {state === 'failed' && <LoadingError onTryAgain={() => page.current?.reload()} />}
    </BaseScreen>
  )
}
