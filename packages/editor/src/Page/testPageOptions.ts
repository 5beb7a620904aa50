import type { EditorPageOptions } from './EditorPageOptions'

export const TEST_PAGE_OPTIONS: EditorPageOptions = {
  platform: 'web',
  containerClass: '',
  content: '',
  revision: 0,
  mediaOrigin: '',
  title: '',
  placeholder: '',
  unreadableText: 'Nicht lesbar',
  cursorColor: '',
  mathErrorColor: '',
  codeBlockTitles: { language: 'Sprache', copy: 'Kopieren' },
  enterKeyHint: '',
  autoCapitalize: '',
  autoCorrect: false,
  autoFocus: false,
  removedExtensions: [],
}
