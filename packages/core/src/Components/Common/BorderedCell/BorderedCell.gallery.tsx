import type { GalleryPage } from '@core/Gallery/types'
import { View } from 'react-native'
import { BorderedCell } from './BorderedCell'

const press = () => {}

export const page: GalleryPage = {
  title: 'Bordered cells',
  states: [
    ...(['default', 'selected', 'error', 'disabled'] as const).map(state => ({
      name: state,
      render: () => (
        <BorderedCell state={state} title="la biblioteca" body="the library" shouldHover onPress={press} />
      ),
    })),
    {
      name: 'piles of two and five cards',
      render: () => (
        <View style={{ gap: 16 }}>
          <BorderedCell title="Two cards" body="front and back" numberOfLayers={2} onPress={press} />
          <BorderedCell title="Five cards" body="a cloze text" numberOfLayers={5} onPress={press} />
        </View>
      ),
    },
    {
      name: 'searched for "dont cafe"',
      render: () => (
        <BorderedCell
          title="I don't like this café"
          body="Don't mind"
          searchQuery="dont cafe"
          onPress={press}
        />
      ),
    },
  ],
}
