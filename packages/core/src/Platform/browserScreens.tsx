import { Component } from 'react'
import { Animated, View, type ViewProps } from 'react-native'

type Props = ViewProps & { enabled?: boolean; activityState?: number }

/** Hides a screen that is covered by others. A class, since the navigator passes its state as an animated value. */
class PlainScreen extends Component<Props> {
  override render() {
    const { enabled, activityState, style, ...props } = this.props
    return <View {...props} style={[style, enabled && activityState === 0 && { display: 'none' }]} />
  }
}

/** The bundler uses this instead of `react-native-screens`, most of which is for phones. */
export const Screen = Animated.createAnimatedComponent(PlainScreen)
export const ScreenContainer = ({ enabled: _, ...props }: Props) => <View {...props} />
export const screensEnabled = () => false
