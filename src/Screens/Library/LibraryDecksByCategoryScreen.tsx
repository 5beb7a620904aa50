import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useNavigationBarTitle } from '@app/App/Navigation/useNavigationBarTitle'
import { isAPIError } from '@core/API/APIError'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { UnavailableView } from '@core/Components/Common/UnavailableView/UnavailableView'
import { LibraryDecksByCategoryView } from '@core/Components/Library/DeckCells/LibraryDecksByCategoryView'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { LibraryIcon } from '@core/DesignSystem/Icons/Glyphs'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { LibraryAPI } from '@core/Store/Library/LibraryAPI'
import { selectLibraryCategories } from '@core/Store/Library/LibrarySelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import type { StackScreenProps } from '@react-navigation/stack'

type Props = StackScreenProps<HomeNavigatorParams, 'LibraryDecksByCategory'>

export function LibraryDecksByCategoryScreen({ navigation, route }: Props) {
  const { category, subcategory } = route.params
  const { data, contentState, reload } = useLoadedData(
    () => LibraryAPI.getLibraryDecksByCategory(category, subcategory),
    `${category} ${subcategory}`,
  )
  useMount(() => AppAnalytics.getInstance().logOnce('library_category_opened'))
  const categoryName = useAppSelector(selectLibraryCategories).find(({ key }) => key === category)?.name
  const name = data?.name ?? (subcategory ? '' : categoryName)
  useNavigationBarTitle(name, data?.decks.length)

  const { error } = contentState
  if (isAPIError(error) && error.status === 404) {
    return (
      <BaseScreen background="gray" safeAreaViewMode="disabled">
        <UnavailableView icon={LibraryIcon} title={error.title} onLeave={navigation.goBack} />
      </BaseScreen>
    )
  }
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
