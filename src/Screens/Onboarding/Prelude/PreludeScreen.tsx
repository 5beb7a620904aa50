import { OnboardingV4Background } from '@core/Components/OnboardingV4/Background/OnboardingV4Background'
import { OnboardingV4StartView } from '@core/Components/OnboardingV4/Start/OnboardingV4StartView'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { StyleSheet, View } from 'react-native'
import { preludeView, usePrelude } from './usePrelude'

const start = () => usePrelude.setState({ isStartPressed: true })

export type PreludeProps = { onShown: () => void }

export function PreludeScreen({ onShown }: PreludeProps) {
  const isStartPressed = usePrelude(state => state.isStartPressed)
  useMount(onShown)

  return (
    <View role="main" style={StyleSheet.absoluteFill}>
      <OnboardingV4Background theme="sky">
        <OnboardingV4StartView
          ref={preludeView}
          isStarting={isStartPressed}
          onRequestGetStarted={start}
          // The app may replace this screen while the finger is still down.
          onTouchGetStarted={start}
        />
      </OnboardingV4Background>
    </View>
  )
}
