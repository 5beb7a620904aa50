import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { useRouteResult } from '@app/App/Navigation/useRouteResult'
import { usePreload } from '@core/Components/Common/LazyView/preloads'
import type { LanguageChoice } from '@core/Components/Common/SelectionList/SelectionList'

const LIST = [() => import('./SelectionListScreen')]

/** Opens the list of languages on its own screen. */
export function useChooseLanguage() {
  usePreload(LIST)
  const navigation = useHomeNavigation()
  const expectResult = useRouteResult()
  return ({ onSelect, ...list }: LanguageChoice) =>
    navigation.navigate('SelectionList', { ...list, resultTo: expectResult(onSelect) })
}
