import { Mark } from '@tiptap/core'

declare module '@tiptap/core' {
  interface Commands<ReturnType> {
    tts: {
      setTTS: () => ReturnType
      toggleTTS: () => ReturnType
      unsetTTS: () => ReturnType
    }
  }
}

/** Text that a card reads aloud. It takes none of the editor's own formats: `createExtensions` excludes them. */
export const TTS = Mark.create({
  name: 'tts',
  parseHTML: () => [{ tag: 'tts' }],
  renderHTML: () => ['tts', 0],

  addCommands() {
    return {
      setTTS:
        () =>
        ({ commands }) =>
          commands.setMark(this.name),
      toggleTTS:
        () =>
        ({ commands }) =>
          commands.toggleMark(this.name),
      unsetTTS:
        () =>
        ({ commands }) =>
          commands.unsetMark(this.name),
    }
  },
})
