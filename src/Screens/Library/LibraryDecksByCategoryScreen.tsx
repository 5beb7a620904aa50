import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { LibraryDecksByCategoryView } from '@core/Components/Library/DeckCells/LibraryDecksByCategoryView'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { LibraryAPI } from '@core/Store/Library/LibraryAPI'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import type { StackScreenProps } from '@react-navigation/stack'
import { useLayoutEffect } from 'react'

type Props = StackScreenProps<HomeNavigatorParams, 'LibraryDecksByCategory'>

export function LibraryDecksByCategoryScreen({ navigation, route }: Props) {
  const { category, subcategory } = route.params
  const { data, contentState, reload } = useLoadedData(
    () => LibraryAPI.getLibraryDecksByCategory(category, subcategory),
    `${category} ${subcategory}`,
  )
  useMount(() => AppAnalytics.getInstance().logOnce('library_category_opened'))
  useLayoutEffect(() => {
    if (data) navigation.setOptions({ title: `${data.name} (${data.decks.length})` })
  }, [navigation, data])

  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled">
      <LibraryDecksByCategoryView
        contentState={contentState}
        decks={data?.decks ?? []}
        subcategories={data?.subcategories ?? []}
        onDeckPress={({ id, slug }) => navigation.navigate('LibraryDeckPreview', { deckId: id, slug })}
        onSubcategoryPress={({ id }) =>
          navigation.push('LibraryDecksByCategory', { category, subcategory: id })
        }
        onRequestOpenDeck={deckId => navigation.navigate('DeckInfo', { deckId })}
        onTryAgain={reload}
      />
    </BaseScreen>
  )
}
