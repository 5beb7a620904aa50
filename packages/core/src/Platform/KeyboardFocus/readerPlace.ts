import { AccessibilityInfo, type HostInstance, Platform, TextInput } from 'react-native'
import { useIsOn } from '../ScreenReader/useIsOn'

/** A view, and the sheet or alert that it is in. */
type Place = { view: HostInstance; layer: HostInstance | undefined }

/** Milliseconds until a sheet has risen, or the screen below a closed one can be read again. */
const CHANGE_TIME = 400

let timer: ReturnType<typeof setTimeout> | undefined

/** Phones do not tell where their screen reader is: about at what was pressed last, or has opened since. */
export const readerPlace = {
  current: null as Place | null,

  notePress(view: HostInstance | undefined) {
    if (view) readerPlace.current = { view, layer: readerPlace.current?.layer }
  },

  /** Without this, an iPhone's would stay at a control that is now covered. Android's finds the way by itself. */
  moveTo(place: Place) {
    readerPlace.current = place
    if (Platform.OS !== 'ios' || !useIsOn.getState()) return
    readerPlace.stopMoving()
    timer = setTimeout(() => {
      // It has followed the keyboard into a field.
      if (TextInput.State.currentlyFocusedInput()) return
      AccessibilityInfo.sendAccessibilityEvent(place.view, 'focus')
    }, CHANGE_TIME)
  },

  stopMoving: () => clearTimeout(timer),
}
