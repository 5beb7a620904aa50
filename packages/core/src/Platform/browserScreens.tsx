import { Component } from 'react'
import { Animated, View, type ViewProps } from 'react-native'

type Props = ViewProps & { enabled?: boolean; activityState?: number }

/** Takes a screen that others cover out of sight. A class, for the navigator gives its state as an animated value. */
class PlainScreen extends Component<Props> {
  override render() {
    const { enabled, activityState, style, ...props } = this.props
    return <View {...props} style={[style, enabled && activityState === 0 && { display: 'none' }]} />
  }
}

/** The bundler puts this in the place of `react-native-screens`, most of which is for phones. */
export const Screen = Animated.createAnimatedComponent(PlainScreen)
export const ScreenContainer = ({ enabled: _, ...props }: Props) => <View {...props} />
export const screensEnabled = () => false
