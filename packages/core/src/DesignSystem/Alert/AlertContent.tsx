import { ScrollView } from 'react-native'
import { LottieView } from '../LottieView/LottieView'
import { Text } from '../Text/Text'
import { TextInput } from '../TextInput/TextInput'
import { useStyles } from '../Themes/useStyles'
import { useTheme } from '../Themes/useTheme'
import { ANIMATION_HEIGHT, ANIMATION_WIDTH } from './constants'
import { createStyles } from './createStyles'
import type { AlertState } from './types'

type Props = { alert: AlertState; onChangeText: (text: string) => void; onSubmit: () => void }

/** Everything except the buttons. */
export function AlertContent({ alert, onChangeText, onSubmit }: Props) {
  const { title, body, bodyCTA, animation, input } = alert
  const styles = useStyles(createStyles)
  const { colors } = useTheme()
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.textScroll}
      contentContainerStyle={styles.textContainer}
    >
      {animation && (
        <LottieView
          source={animation}
          shouldAutoplay
          shouldLoop
          width={ANIMATION_WIDTH}
          height={ANIMATION_HEIGHT}
          colorFilters={[{ keypath: 'accent', color: colors.system.primary }]}
        />
      )}
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {!!body && <Text style={styles.body}>{body}</Text>}
      {bodyCTA && (
        <Text style={styles.bodyCTA} onPress={bodyCTA.onPress}>
          {bodyCTA.text}
        </Text>
      )}
      {input && (
        <TextInput
          autoFocus
          withClearButton
          defaultValue={input.defaultValue}
          secureTextEntry={input.isSecret}
          placeholder={input.placeholder}
          aria-label={title}
          style={styles.input}
          onChangeText={text => {
            onChangeText(text)
            input.onChange?.(text)
          }}
          onSubmitEditing={onSubmit}
        />
      )}
    </ScrollView>
  )
}
