import { charFromUtf16 } from '@core/Components/DeckList/FolderEditor/charFromUtf16'
import { Emoji } from '@core/Components/DeckList/FolderEditor/Emoji'
import { getFolderColor } from '@core/DesignSystem/Icons/getFolderColor'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import type { Folder } from '@core/Models/Folder'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Path, Rect } from 'react-native-svg'

const FRONT = { top: 64, height: 64 }

/** A folder in its own colour, filled with cards. On its front is its emoji or a plus. */
export function FolderDrawing({ folder }: { folder: Folder }) {
  const { colors: theme } = useTheme()
  const { system, colors, elements } = theme
  const color = getFolderColor(folder.color, theme, 'primary')
  const emoji = folder.emojiUtf16 && charFromUtf16(folder.emojiUtf16)
  const card = { x: 58, y: 16, width: 64, height: 84, rx: 10, fill: system.surface }
  const outline = { stroke: elements.outline, strokeWidth: 1.5 }
  return (
    <View aria-hidden>
      <Svg width={180} height={140} viewBox="0 0 180 140">
        <Path
          d="M36 46a12 12 0 0 1 12-12h24a12 12 0 0 1 9 4l7 8h44a12 12 0 0 1 12 12v50H36z"
          fill={getFolderColor(folder.color, theme, 'background')}
        />
        <Rect {...card} {...outline} transform="rotate(-9 90 100)" />
        <Rect {...card} {...outline} transform="rotate(7 90 100)" />
        <Path
          d="M84 33l28 3.5M83 44l18 2.2"
          stroke={elements.outline}
          strokeWidth={5}
          strokeLinecap="round"
        />
        <Rect x={30} y={FRONT.top} width={120} height={FRONT.height} rx={14} fill={color} />
        <Circle cx={90} cy={96} r={emoji ? 21 : 16} fill={system.surface} />
        {!emoji && <Path d="M90 89v14M83 96h14" stroke={color} strokeWidth={3} strokeLinecap="round" />}
        <Circle cx={16} cy={50} r={4} fill={colors.orange} />
        <Circle cx={160} cy={28} r={5} fill={colors.green} />
        <Circle cx={168} cy={98} r={3} fill={colors.violet} />
      </Svg>
      {!!emoji && (
        <View style={styles.front}>
          <Emoji size={24}>{emoji}</Emoji>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  front: {
    ...FRONT,
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
