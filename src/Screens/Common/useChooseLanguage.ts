import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { useRouteResult } from '@app/App/Navigation/useRouteResult'
import type { LanguageChoice } from '@core/Components/Common/SelectionList/SelectionList'

/** Lists the languages on a screen of their own. */
export function useChooseLanguage() {
  const navigation = useHomeNavigation()
  const expectResult = useRouteResult()
  return ({ onSelect, ...list }: LanguageChoice) =>
    navigation.navigate('SelectionList', { ...list, resultTo: expectResult(onSelect) })
}
