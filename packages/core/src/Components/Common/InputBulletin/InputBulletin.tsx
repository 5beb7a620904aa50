import { Bulletin, type BulletinProps } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { Text } from '@core/DesignSystem/Text/Text'
import { Form } from '@core/DesignSystem/TextInput/Form'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { type ComponentProps, useRef, useState } from 'react'
import { type TextInput as PlatformTextInput, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

type Props = Pick<BulletinProps, 'isVisible' | 'title' | 'webSize' | 'forceThemeID'> & {
  onClose: () => void
  data?: undefined
  body?: string
  placeholder?: string
  initialValue?: string
  maxLength?: number
  isMultiline?: boolean
  textInputStyle?: StyleProp<ViewStyle>
  ctaTitle?: string
  ctaType?: ComponentProps<typeof Button>['type']
  isLoading?: boolean
  /** Gets the text as typed. The caller hides the sheet. */
  onSave: (text: string) => void
}

const MULTILINE_HEIGHT = 100

/** A sheet with one field and a button. */
export const InputBulletin = makePresentable(function InputBulletin(props: Props) {
  const { isVisible, initialValue = '', isMultiline = false } = props
  const styles = useStyles(createStyles)
  const inputRef = useRef<PlatformTextInput>(null)
  const [text, setText] = useState(initialValue)
  const isBlank = text.trim() === ''

  // The field can be submitted a second time while the sheet closes.
  const save = useLatestCallback(() => {
    if (isVisible && !isBlank) props.onSave(text)
  })

  return (
    <Bulletin
      isVisible={isVisible}
      onClose={props.onClose}
      onShow={() => inputRef.current?.focus()}
      title={props.title}
      webSize={props.webSize}
      forceThemeID={props.forceThemeID}
      // Small phones have little room above the keyboard.
      withScrollView
      contentStyle={styles.content}
    >
      {!!props.body && <Text style={styles.body}>{props.body}</Text>}
      {/* Without the button, which may still wait for the answer to the last text while the next one is typed. */}
      <Form>
        <TextInput
          textInputRef={inputRef}
          // Phones focus the field after the sheet has opened: the keyboard would disturb the animation.
          autoFocus={IS_WEB}
          value={text}
          onChangeText={setText}
          placeholder={props.placeholder}
          aria-label={props.placeholder ?? props.title}
          maxLength={props.maxLength}
          multiline={isMultiline}
          height={isMultiline ? MULTILINE_HEIGHT : undefined}
          style={props.textInputStyle}
          submitBehavior="submit"
          onSubmitEditing={save}
        />
      </Form>
      <Button
        accessibilityLabel="onboarding_input_bulletin_save_button"
        title={props.ctaTitle ?? CoreI18n.t('Common_Save')}
        type={props.ctaType ?? 'accent'}
        isLoading={props.isLoading}
        isDisabled={isBlank}
        onPress={save}
      />
    </Bulletin>
  )
})

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    content: { gap: Spacing.Four },
    body: { ...fonts.paragraph.small, color: colors.text.secondary },
  })
