import { StyleSheet, View } from 'react-native'
import { Spacing } from '../Tokens/Spacing'
import { ActivityIndicator, type ActivityIndicatorProps } from './ActivityIndicator'

/** Centred in the free space. */
export function CenteredActivityIndicator(props: ActivityIndicatorProps) {
  return (
    <View style={styles.container}>
      <ActivityIndicator {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: Spacing.Seven },
})
