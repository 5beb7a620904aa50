import { Easing } from 'react-native-reanimated'
import animation from './Dog.generated.json'

/** Milliseconds, for each way. */
export const DURATION = 200
export const EASING = Easing.out(Easing.ease)
/** From how far below its place an alert rises. */
export const DISTANCE = 150

export const ANIMATION_WIDTH = 258
export const ANIMATION_HEIGHT = 159
/** Its layers "accent" take the accent of the theme. */
export const DOG_ANIMATION = animation
