import { CoreI18n } from '@core/Localisation/CoreI18n'
import { Image, View } from 'react-native'
import type { ShortcutType } from '../KeyboardShortcuts/ShortcutType'
import { SHORTCUTS_DATA_MAP } from '../KeyboardShortcuts/shortcutsData'
import { Text } from '../Text/Text'
import { useStyles } from '../Themes/useStyles'
import { createStyles } from './createStyles'
import { describeKeys } from './describeKeys'

type Props = {
  shortcutType: ShortcutType
  /** The control's title, for shortcuts shared by several controls. */
  title?: string
}

/** Shows the purpose of a shortcut and its keys. */
export function ShortcutTooltipContent(props: Props) {
  const styles = useStyles(createStyles)
  const shortcut = SHORTCUTS_DATA_MAP[props.shortcutType]
  const { title = props.title, titleAlignment: textAlign = 'center', image, maxWidth } = shortcut
  return (
    <View style={[styles.content, { maxWidth }]}>
      <Text style={[title ? styles.title : styles.fallbackTitle, { textAlign }]}>
        {title ?? CoreI18n.t('Shortcut_title')}
      </Text>
      {image ? (
        <Image source={image} style={styles.image} />
      ) : (
        <Text style={styles.keys}>
          {describeKeys(shortcut).map((part, index) =>
            'key' in part ? (
              // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a description never move.
              <Text key={index} style={styles.key}>
                {part.key}
              </Text>
            ) : (
              part.text
            ),
          )}
        </Text>
      )}
    </View>
  )
}
