import { StyleSheet } from 'react-native'
import { toWebStyle } from './toWebStyle'

test('the steps of an animation are written as browsers read them', () => {
  const style = toWebStyle({
    animationName: {
      from: { opacity: 0, transform: [{ translateY: -24 }, { scale: 0 }] },
      to: { opacity: 1, transform: [{ translateY: '50%' }, { rotate: '45deg' }] },
    },
    animationDuration: 300,
  })
  expect(StyleSheet.flatten(style)).toEqual({
    animationDuration: '300ms',
    animationKeyframes: {
      from: { opacity: 0, transform: 'translateY(-24px) scale(0)' },
      to: { opacity: 1, transform: 'translateY(50%) rotate(45deg)' },
    },
  })
})
