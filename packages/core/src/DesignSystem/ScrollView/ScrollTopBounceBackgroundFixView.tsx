import { IS_WEB } from '@core/Platform/Flags'
import { View } from 'react-native'
import { useIsTablet } from '../Hooks/useIsTablet'
import { useStyles } from '../Themes/useStyles'
import { createStyles } from './createStyles'

/** Keeps the surface colour above a surface-coloured top block when the content is pulled down. */
export function ScrollTopBounceBackgroundFixView({
  isHiddenOnTablet = false,
}: {
  isHiddenOnTablet?: boolean
}) {
  const isTablet = useIsTablet()
  const styles = useStyles(createStyles)
  return IS_WEB || (isTablet && isHiddenOnTablet) ? null : <View style={styles.topBounce} />
}
