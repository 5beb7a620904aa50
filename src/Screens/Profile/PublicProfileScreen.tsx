import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { PublicProfile } from '@core/Components/Profile/PublicProfile/PublicProfile'
import type { StackScreenProps } from '@react-navigation/stack'

type Props = StackScreenProps<HomeNavigatorParams, 'PublicProfile'>

export function PublicProfileScreen({ navigation, route }: Props) {
  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled">
      <PublicProfile
        username={route.params.username}
        onDeckPress={({ id, slug }) => navigation.push('LibraryDeckPreview', { deckId: id, slug })}
        onRequestOpenDeck={deckId => navigation.navigate('DeckInfo', { deckId })}
        onLeave={navigation.goBack}
      />
    </BaseScreen>
  )
}
