import type { EditorPageOptions } from './EditorPageOptions'

export const TEST_PAGE_OPTIONS: EditorPageOptions = {
  platform: 'web',
  containerClass: '',
  content: '',
  revision: 0,
  mediaOrigin: '',
  title: '',
  placeholder: '',
  cursorColor: '',
  mathErrorColor: '',
  enterKeyHint: '',
  autoCapitalize: '',
  autoCorrect: false,
  autoFocus: false,
  removedExtensions: [],
}
