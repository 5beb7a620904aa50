import type { HomeTabNavigatorParams, LibraryNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { useOnFocused } from '@app/App/Navigation/useOnFocused'
import { I18n } from '@app/Localisation/I18n'
import { AIGenerationBulletin, type AIGenerationEntry } from '@app/Screens/Generation/AIGenerationBulletin'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { usePreload } from '@core/Components/Common/LazyView/preloads'
import { LibraryView } from '@core/Components/Library/LibraryView/LibraryView'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs'
import type { StackScreenProps } from '@react-navigation/stack'
import { useEffect, useRef, useState } from 'react'
import { Keyboard } from 'react-native'

const PREVIEW = [() => import('./libraryScreens')]

type Props = StackScreenProps<LibraryNavigatorParams, 'LibraryRoot'>

/** The library tab. */
export function LibraryScreen({ navigation }: Props) {
  const home = useHomeNavigation()
  const generationRef = useRef<PresentableHandle<AIGenerationEntry>>(null)
  const [searchValue, setSearchValue] = useState('')
  const [isSearchActive, setIsSearchActive] = useState(false)
  usePreload(PREVIEW)
  useOnFocused(() => {
    AppAnalytics.getInstance().logOnce('view_library_screen')
    AppAnalytics.getInstance().logEvent('view_library_decks_screen')
  })

  // A press on the tab returns to the front page.
  useEffect(
    () =>
      navigation.getParent<BottomTabNavigationProp<HomeTabNavigatorParams>>().addListener('tabPress', () => {
        Keyboard.dismiss()
        setSearchValue('')
        setIsSearchActive(false)
      }),
    [navigation],
  )

  return (
    <BaseScreen background="gray">
      <LibraryView
        title={I18n.t('Library_banner_title')}
        subtitle={I18n.t('Library_banner_subtitle')}
        searchValue={searchValue}
        isSearchActive={isSearchActive}
        onChangeSearchValue={setSearchValue}
        onChangeSearchActive={setIsSearchActive}
        onDeckPress={({ id, slug }) =>
          home.navigate('LibraryDeckPreview', { deckId: id, slug, searchQuery: searchValue.trim() })
        }
        onCategoryPress={({ key }) => home.navigate('LibraryDecksByCategory', { category: key })}
        onRequestOpenDeck={deckId => home.navigate('DeckInfo', { deckId })}
        onGenerateWithAIPress={bannerPlacement => generationRef.current?.show({ bannerPlacement })}
      />
      <AIGenerationBulletin ref={generationRef} />
    </BaseScreen>
  )
}
