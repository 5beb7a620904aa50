type Listener = (event: object) => void

type Shortcut = { activityType: string; identifier: string; title: string; userInfo: object }
type KeyCommand = { input: string; modifierFlags: number }

/** The app's own native modules, with what they show in Siri, in the phone's search and for a hardware keyboard. */
export function createTavoModules() {
  const listeners = new Map<string, Listener>()
  const tell = (name: string, event: object) => listeners.get(name)?.(event)
  const createEmitter = (module: string) => ({
    addListener(event: string, listener: Listener) {
      const name = `${module}.${event}`
      listeners.set(name, listener)
      return { remove: () => listeners.delete(name) }
    },
  })

  const shortcuts = new Map<string, Shortcut>()
  let searchItems: { id: string; title: string }[] = []
  let keyCommands: KeyCommand[] = []

  return {
    modules: {
      TavoVoiceShortcuts: {
        ...createEmitter('shortcuts'),
        donate: async (shortcut: Shortcut) => void shortcuts.set(shortcut.identifier, shortcut),
        clear: async (identifiers: string[]) => identifiers.forEach(id => void shortcuts.delete(id)),
        clearAll: async () => shortcuts.clear(),
      },
      TavoSearchIndex: {
        ...createEmitter('search'),
        async deleteItems() {
          searchItems = []
        },
        addItems: async (_domain: string, items: typeof searchItems) => void searchItems.push(...items),
      },
      TavoKeyCommands: {
        ...createEmitter('keys'),
        async setCommands(commands: KeyCommand[]) {
          keyCommands = commands
        },
      },
    },
    system: {
      getShortcuts: () => [...shortcuts.values()].map(({ title }) => title),
      say(title: string) {
        const shortcut = [...shortcuts.values()].find(one => one.title === title)
        if (shortcut) tell('shortcuts.onInvoke', shortcut)
      },
      getSearchResults: () => searchItems.map(({ title }) => title),
      openSearchResult(title: string) {
        const item = searchItems.find(one => one.title === title)
        if (item) tell('search.onOpen', { id: item.id })
      },
      /** Returns whether the app listens for the key. */
      pressKey(input: string, modifierFlags = 0) {
        const command = keyCommands.find(one => one.input === input && one.modifierFlags === modifierFlags)
        if (command) tell('keys.onPress', command)
        return command !== undefined
      },
    },
  }
}

export type TavoModules = ReturnType<typeof createTavoModules>['modules']
