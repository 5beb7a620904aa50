import type { ActionSheetOptions } from '@core/Platform/NativeActionSheet/types'
import { Fragment } from 'react'
import { ScrollView, View } from 'react-native'
import { TouchableOpacity } from '../Buttons/TouchableOpacity/TouchableOpacity'
import { useSafeAreaInsets } from '../Hooks/useSafeAreaInsets'
import { Separator } from '../Separator/Separator'
import { Text } from '../Text/Text'
import { useStyles } from '../Themes/useStyles'
import { createStyles } from './createStyles'

type Props = ActionSheetOptions & { onSelect: (index: number) => void }

export function ActionSheetView({ title, options, cancelButtonIndex, onSelect }: Props) {
  const styles = useStyles(createStyles)
  const { bottom } = useSafeAreaInsets()

  return (
    <View style={[styles.container, { marginBottom: styles.container.margin + bottom }]}>
      <ScrollView style={styles.list}>
        {!!title && <Text style={styles.title}>{title}</Text>}
        {options.map((option, index) => (
          <Fragment key={option}>
            {(index > 0 || !!title) && <Separator />}
            <TouchableOpacity style={styles.option} onPress={() => onSelect(index)}>
              <Text style={[styles.text, index === cancelButtonIndex && styles.cancel]}>{option}</Text>
            </TouchableOpacity>
          </Fragment>
        ))}
      </ScrollView>
    </View>
  )
}
