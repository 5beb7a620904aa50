import { Log } from '@core/Services/CrashReporting/Log'
import { Component, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'

type Props = { name: string; children: ReactNode }
type State = { error?: Error }

/** Limits an error to its step: the header still leads back. */
export class ScreenErrorBoundary extends Component<Props, State> {
  override state: State = {}

  static getDerivedStateFromError(error: Error): State {
    return { error }
  }

  override componentDidCatch({ message, stack = '' }: Error) {
    Log(`CRASH: ${this.props.name}`, `${message}\n\n${stack.slice(0, 500)}`)
  }

  override render() {
    const { error } = this.state
    if (!error) return this.props.children
    return (
      <View style={styles.container}>
        <Text>{error.message}</Text>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
