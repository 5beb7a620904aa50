import {
  AUDIO_PLAY_BUTTON_CLASS_NAME,
  LINK_CLASS_NAME,
  TEXT_TO_SPEECH_CONTAINER_CLASS_NAME,
  TEXT_TO_SPEECH_ICON_CLASS_NAME,
  TEXT_TO_SPEECH_PAUSE_CLASS_NAME,
} from '../classNames'

/** The class of the audio button also stands for its icon, whose class begins in the same way. */
const INTERACTIVE_CLASSES = [
  AUDIO_PLAY_BUTTON_CLASS_NAME,
  TEXT_TO_SPEECH_CONTAINER_CLASS_NAME,
  TEXT_TO_SPEECH_ICON_CLASS_NAME,
  TEXT_TO_SPEECH_PAUSE_CLASS_NAME,
  LINK_CLASS_NAME,
]

/** Whether a tap on an element with this class means a control of the page and not the card. */
export const isInteractiveElement = (className: string) =>
  INTERACTIVE_CLASSES.some(name => className.includes(name))
