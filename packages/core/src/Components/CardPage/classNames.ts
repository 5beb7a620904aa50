/** Class names shared by a card's HTML, its page's script and its styles. */
export const CARD_CLASS = 'card'
export const LIST_CONTAINER_CLASS = 'list_container'

export const AUDIO_PLAY_BUTTON_CLASS_NAME = 'audioPlayButton'
export const AUDIO_PLAY_BUTTON_ICON_CLASS_NAME = 'audioPlayButtonIcon'
export const AUDIO_PLAY_BUTTON_ACTIVE_CLASS_NAME = 'audioPlayButtonActive'
export const TEXT_TO_SPEECH_CONTAINER_CLASS_NAME = 'ttsContainer'
export const TEXT_TO_SPEECH_ICON_CLASS_NAME = 'ttsIcon'
export const TEXT_TO_SPEECH_PAUSE_CLASS_NAME = 'ttsButtonPause'
export const IMAGE_PLACEHOLDER_CLASS_NAME = 'imagePlaceholder'
/** In the dark theme pictures get a white background: many drawings have dark lines on a transparent one. */
export const LOADED_IMAGE_CLASS_NAME = 'loadedImage'
export const TALL_IMAGE_CLASS_NAME = 'tallImage'
export const IMAGE_ATTACHMENT_CLASS_NAME = 'cardAttachmentImage'
export const LINK_CLASS_NAME = 'link'

/** The ids of each side's content and of its speech button. */
export const SIDE_IDS = {
  front: { content: 'ferno_front', speech: 'ttsFrontSide' },
  back: { content: 'ferno_back', speech: 'ttsBackSide' },
} as const
