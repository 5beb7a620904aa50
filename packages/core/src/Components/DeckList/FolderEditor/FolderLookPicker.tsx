import { useAnchorRef } from '@core/DesignSystem/Anchor/useAnchorRef'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { getFolderColor } from '@core/DesignSystem/Icons/getFolderColor'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { KEPT_COLOR } from '@core/DesignSystem/Tokens/outlines'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Folder } from '@core/Models/Folder'
import { FolderColorSchema } from '@core/Models/Hierarchy'
import { StyleSheet, View } from 'react-native'
import { FolderIconComponent } from '../FolderCell/FolderIconComponent'
import { EmojiPicker } from './EmojiPicker'

type Look = Pick<Folder, 'color' | 'emojiUtf16'>
type Props = { look: Look; onChange: (look: Look) => void }

/** Chooses the folder's emoji and colour. */
export function FolderLookPicker({ look, onChange }: Props) {
  const styles = useStyles(createStyles)
  const { colors } = useTheme()
  const iconRef = useAnchorRef()
  const [isPickerVisible, showPicker, hidePicker] = useBoolean()

  return (
    <>
      <Text style={styles.title}>{CoreI18n.t('CreateFolder_Bulletin_IconAndColors_title')}</Text>
      <View style={styles.row}>
        <TouchableOpacity
          ref={iconRef}
          testID="button_folder_icon"
          aria-label={CoreI18n.t('EmojiPicker_Title_Icon')}
          isPressInScaleEnabled
          style={[styles.circle, styles.icon]}
          onPress={showPicker}
        >
          <FolderIconComponent folder={look} withoutBackground style={styles.iconContent} />
        </TouchableOpacity>
        <Separator isVertical isFixedHeight />
        {Object.values(FolderColorSchema).map(color => (
          <TouchableOpacity
            key={color}
            testID={`button_folder_color_${color}`}
            aria-label={CoreI18n.t(`FolderColor_${color}`)}
            aria-pressed={color === look.color}
            hapticFeedbackType="selection"
            isPressInScaleEnabled
            style={[
              styles.circle,
              { backgroundColor: getFolderColor(color, colors, 'background') },
              color === look.color && {
                borderWidth: 2,
                borderColor: getFolderColor(color, colors, 'primary'),
              },
            ]}
            onPress={() => onChange({ ...look, color })}
          />
        ))}
      </View>
      <EmojiPicker
        isVisible={isPickerVisible}
        onClose={hidePicker}
        canRemove={Boolean(look.emojiUtf16)}
        anchorRef={iconRef}
        onSelectEmoji={emojiUtf16 => onChange({ ...look, emojiUtf16 })}
      />
    </>
  )
}

const createStyles = ({ colors, fonts, isPhone }: StyleContext) =>
  StyleSheet.create({
    title: {
      ...fonts.caption.medium,
      marginTop: Spacing.Five,
      marginBottom: Spacing.Two,
      color: colors.text.secondary,
    },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Two,
      ...(isPhone ? { justifyContent: 'space-between' } : { columnGap: Spacing.Three }),
    },
    circle: {
      ...KEPT_COLOR,
      // Shrinks in narrow windows and stays round.
      width: Spacing.Eleven,
      aspectRatio: 1,
      flexShrink: 1,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.Full,
    },
    icon: { backgroundColor: colors.surface.surface2 },
    iconContent: { marginRight: 0 },
  })
