import { Skeleton } from '@core/Components/Common/Skeleton/Skeleton'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { View } from 'react-native'
import { createStyles } from './createStyles'

export function DeckNoteCellSkeleton() {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.cell}>
      <Skeleton width="100%" height={74} radius={Radius.L} />
    </View>
  )
}
