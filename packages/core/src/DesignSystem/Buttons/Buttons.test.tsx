import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { THEME_LIGHT_COLORS } from '../Tokens/ThemeColors/light'
import { ArrowButton } from './ArrowButton/ArrowButton'
import { Button, type ButtonProps } from './Button/Button'
import { IconButton } from './IconButton/IconButton'
import { TouchableIcon } from './TouchableIcon/TouchableIcon'
import { getPressedScale } from './TouchableOpacity/getPressedScale'

// As in released apps.
jest.mock('@core/Config/BuildFlags', () => ({ IS_FOR_AUTOMATED_RUNS: false }))

const { system } = THEME_LIGHT_COLORS
const getStyle = () => StyleSheet.flatten(screen.getByRole('button').props.style)

test.each<[string, Partial<ButtonProps>, object]>([
  ['has its colour', {}, { backgroundColor: system.primary, height: 64, borderRadius: 12 }],
  [
    'is paler but not dimmed when disabled',
    { isDisabled: true },
    { backgroundColor: system.primaryDisabled },
  ],
  [
    'is dimmed when its type has no disabled colour',
    { isDisabled: true, type: 'secondary' },
    { backgroundColor: system.onSurfaceVariant, opacity: 0.3 },
  ],
  ['is a pill when round', { shape: 'rounded', size: 'small' }, { height: 36, borderRadius: 1000 }],
])('a button %s', async (_, props, style) => {
  await render(<Button title="Study" onPress={() => {}} {...props} />)
  expect(getStyle()).toMatchObject(style)
})

test('a button plays its haptic before it acts, and does neither while it loads', async () => {
  const calls: string[] = []
  jest.spyOn(HapticFeedback, 'trigger').mockImplementation(kind => {
    calls.push(kind)
  })
  const button = (isLoading: boolean) => (
    <Button
      title="Save"
      isLoading={isLoading}
      hapticFeedbackType="light"
      onPress={() => calls.push('press')}
    />
  )
  const { rerender } = await render(button(false))
  await fireEvent.press(screen.getByRole('button', { name: 'Save' }))
  expect(calls).toEqual(['light', 'press'])

  await rerender(button(true))
  await fireEvent.press(screen.getByRole('button'))
  expect(calls).toHaveLength(2)
  // The hidden title keeps the button's width.
  expect(screen.getByText('Save')).toBeTruthy()
})

test('a title colour tints the icon', async () => {
  const Icon = jest.fn(() => null)
  await render(<Button title="Own" icon={Icon} titleStyle={{ color: 'gold' }} onPress={() => {}} />)
  expect(Icon).toHaveBeenCalledWith(expect.objectContaining({ color: 'gold', size: 24 }), undefined)
})

test('icon buttons are circles of their size and say their name', async () => {
  await render(
    <IconButton size="xxSmall" type="secondary" icon="✕" accessibilityLabel="clear" onPress={() => {}} />,
  )
  expect(screen.getByRole('button', { name: 'Clear' })).toBeTruthy()
  expect(getStyle()).toMatchObject({ width: 20, height: 20, borderRadius: 1000 })
})

test('an arrow button has its identifier and its border', async () => {
  await render(<ArrowButton onPress={() => {}} />)
  expect(screen.getByTestId('arrow_button')).toBeTruthy()
  expect(getStyle()).toMatchObject({ width: 40, borderWidth: 2 })
})

test('a disabled icon is dimmed and ignores presses', async () => {
  const onPress = jest.fn()
  await render(<TouchableIcon icon="✕" isDisabled onPress={onPress} />)
  await fireEvent.press(screen.getByRole('button'))
  expect(onPress).not.toHaveBeenCalled()
  expect(getStyle()).toMatchObject({ opacity: 0.3 })
})

test('when pressed, a wide touchable shrinks by six points, and a narrow one by five percent', () => {
  expect([200, 100, 60].map(getPressedScale)).toEqual([0.97, 0.95, 0.95])
})

test('the text or spoken name of a control is its label, for screen readers and control by voice', async () => {
  await render(
    <>
      <Button title="Study" accessibilityLabel="study_button" onPress={() => {}} />
      <IconButton icon="✕" accessibilityLabel="close_button" spokenName="Close" onPress={() => {}} />
    </>,
  )
  expect(screen.getByRole('button', { name: 'Study' })).toBe(screen.getByTestId('study_button'))
  expect(screen.getByRole('button', { name: 'Close' })).toBe(screen.getByTestId('close_button'))
  expect(screen.queryByLabelText(/_button$/)).toBeNull()
})
