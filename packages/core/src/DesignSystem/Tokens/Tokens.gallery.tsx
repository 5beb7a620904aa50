import type { GalleryPage } from '@core/Gallery/types'
import { StyleSheet, View } from 'react-native'
import { Text } from '../Text/Text'
import type { StyleContext } from '../Themes/StyleContext'
import { useStyleContext } from '../Themes/StyleContext'
import { useStyles } from '../Themes/useStyles'
import { Radius } from './Radius'
import { Spacing } from './Spacing'

function Colors() {
  const styles = useStyles(createStyles)
  const { colors } = useStyleContext()
  const { gradient, learnButtons, ...groups } = colors
  return Object.entries({
    ...groups,
    'learnButtons.bg': learnButtons.bg,
    'learnButtons.text': learnButtons.text,
  }).map(([group, tokens]) => (
    <View key={group} style={styles.group}>
      <Text style={styles.title}>{group}</Text>
      <View style={styles.swatches}>
        {Object.entries(tokens).map(([name, color]) => (
          <View key={name} style={styles.swatch}>
            <View style={[styles.color, { backgroundColor: color }]} />
            <Text style={styles.name}>{name}</Text>
          </View>
        ))}
      </View>
    </View>
  ))
}

function FontScale() {
  const styles = useStyles(createStyles)
  const { fonts } = useStyleContext()
  return Object.entries(fonts).map(([group, sizes]) =>
    Object.entries(sizes).map(([size, font]) => (
      <Text key={group + size} style={[font, styles.sample]}>
        {`${group} ${size}`}
      </Text>
    )),
  )
}

function Shadows() {
  const styles = useStyles(createStyles)
  const { shadows } = useStyleContext()
  return (
    <View style={styles.swatches}>
      {Object.entries(shadows).map(([depth, shadow]) => (
        <View key={depth} style={[styles.card, shadow]}>
          <Text style={styles.title}>{depth}</Text>
        </View>
      ))}
    </View>
  )
}

export const page: GalleryPage = {
  title: 'Tokens',
  states: [
    { name: 'fonts', render: () => <FontScale /> },
    { name: 'shadows', render: () => <Shadows /> },
    { name: 'colours', render: () => <Colors /> },
  ],
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    group: { gap: Spacing.Two, marginBottom: Spacing.Four },
    title: { ...fonts.heading.h4, color: colors.text.primary },
    sample: { color: colors.text.primary },
    swatches: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.Three },
    swatch: { width: Spacing.Twenty, gap: Spacing.One },
    color: {
      height: Spacing.Ten,
      borderRadius: Radius.S,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: colors.elements.outline,
    },
    name: { ...fonts.caption.small, color: colors.text.secondary },
    card: {
      padding: Spacing.Six,
      borderRadius: Radius.L,
      backgroundColor: colors.system.surface,
    },
  })
